/*
 * Requires both the subclass's action and a product found in the shop table; an unknown product
 * does not count.
 */
namespace Brinewake.Core.Missions.Conditions;

/// <summary>Counts only products of one category.</summary>
public abstract class AbstractShopCondition(CurrencyEvent.ActionType action)
    : ArgumentCondition<Shop.ShopCategory>(Utils.ParseEnum<Shop.ShopCategory>)
{
    public override bool IsMet(CurrencyEvent happened) =>
        happened.action == action && ShopContentList.TryGetValue(happened.productTemplateId, out var product) && product.category == Wanted;
}
