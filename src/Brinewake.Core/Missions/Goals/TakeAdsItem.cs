/*
 * Counts items obtained through ads, one per event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class TakeAdsItem() : CurrencyGoal(CurrencyEvent.ActionType.GetAdsItem);
