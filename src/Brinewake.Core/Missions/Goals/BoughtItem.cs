/*
 * Counts item purchases, not the money spent on them.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class BoughtItem() : CurrencyGoal(CurrencyEvent.ActionType.BoughtItem);
