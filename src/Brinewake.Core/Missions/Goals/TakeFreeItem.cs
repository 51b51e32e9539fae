/*
 * Counts free items taken, one per event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class TakeFreeItem() : CurrencyGoal(CurrencyEvent.ActionType.GetFreeItem);
