/*
 * Joins the shared booster steps to the rain scenery.
 */
namespace Brinewake.Battle.Boosters;

public sealed class BattleRainBooster(BoosterTemplate template) : BattleBooster(template, EnvironmentEffectsManager.EnvironmentName.Rain);
