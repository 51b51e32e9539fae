/*
 * Ties the currency goal to BoughtShopProduct, separate from BoughtItem.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class BoughtShopProduct() : CurrencyGoal(CurrencyEvent.ActionType.BoughtShopProduct);
