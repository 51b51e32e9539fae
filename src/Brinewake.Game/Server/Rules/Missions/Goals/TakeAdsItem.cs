/*
 * Ties the currency goal to GetAdsItem, separate from other free items.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class TakeAdsItem() : CurrencyGoal(CurrencyEvent.ActionType.GetAdsItem);
