/*
 * Matches currency events against one action, fixed by the derived class, and one shop category,
 * parsed from the condition's argument.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Only products of one category.</summary>
public abstract class AbstractShopCondition(CurrencyEvent.ActionType action) : ArgumentCondition<Data.Sales.ShopCategory>(Utils.ParseEnum<Data.Sales.ShopCategory>)
{
    /// <summary>
    /// The action is compared first; a product id unknown to ShopContentList then fails the
    /// condition instead of throwing.
    /// </summary>
    public override bool IsMet(CurrencyEvent happened) =>
        happened.action == action && ShopContentList.TryGetValue(happened.productTemplateId, out var product) && product.category == Wanted;
}
