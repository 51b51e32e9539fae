/*
 * Ties the currency goal to GetFreeItem, separate from items for ads.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class TakeFreeItem() : CurrencyGoal(CurrencyEvent.ActionType.GetFreeItem);
