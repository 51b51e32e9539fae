/*
 * Counts purchases of shop products, one per event.
 */
namespace Brinewake.Core.Missions.Goals;

public sealed class BoughtShopProduct() : CurrencyGoal(CurrencyEvent.ActionType.BoughtShopProduct);
