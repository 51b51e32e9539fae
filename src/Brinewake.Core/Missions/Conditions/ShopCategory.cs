/*
 * Applies the category check to events with action BoughtShopProduct.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class ShopCategory() : AbstractShopCondition(CurrencyEvent.ActionType.BoughtShopProduct);
