/*
 * Counts in-app purchases, one per event, whatever the price.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class BoughtInapp() : CurrencyGoal(CurrencyEvent.ActionType.BoughtInapp);
