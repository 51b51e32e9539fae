/*
 * Joins the shared booster steps to the fog scenery.
 */
namespace Brinewake.Battle.Boosters;

public sealed class BattleFogBooster(BoosterTemplate template) : BattleBooster(template, EnvironmentEffectsManager.EnvironmentName.Fog);
