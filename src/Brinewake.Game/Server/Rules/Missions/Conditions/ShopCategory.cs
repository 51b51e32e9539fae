/*
 * Binds the shared shop condition to purchases, the BoughtShopProduct action.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class ShopCategory() : AbstractShopCondition(CurrencyEvent.ActionType.BoughtShopProduct);
