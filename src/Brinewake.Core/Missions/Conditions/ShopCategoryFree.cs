/*
 * Applies the category check to events with action GetFreeItem.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class ShopCategoryFree() : AbstractShopCondition(CurrencyEvent.ActionType.GetFreeItem);
