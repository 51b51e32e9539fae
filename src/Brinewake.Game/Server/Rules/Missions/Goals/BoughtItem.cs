/*
 * Ties the currency goal to BoughtItem, separate from BoughtShopProduct.
 */
namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class BoughtItem() : CurrencyGoal(CurrencyEvent.ActionType.BoughtItem);
