/*
 * Joins the shared booster steps to the frost scenery.
 */
namespace Brinewake.Battle.Boosters;

public sealed class BattleFrostBooster(BoosterTemplate template) : BattleBooster(template, EnvironmentEffectsManager.EnvironmentName.Frost);
