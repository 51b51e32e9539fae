/*
 * Binds the shared shop condition to free items, the GetFreeItem action.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class ShopCategoryFree() : AbstractShopCondition(CurrencyEvent.ActionType.GetFreeItem);
