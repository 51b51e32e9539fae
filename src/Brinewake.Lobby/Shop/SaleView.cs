/*
 * Links sales to what the shop displays: it tests whether a sale still benefits the player, and it
 * writes a sale's effect onto a card or a category container. UpdateCard only adds markers and
 * does not clear old ones, so the caller resets the card first, as ShopCard.UpdateSales does.
 */
using System.Globalization;

namespace Brinewake.Lobby.Shop;

/// <summary>How a sale is shown on the cards and categories of the shop.</summary>
public static class SaleView
{
    /// <summary>Whether the sale improves anything that the player can still buy.</summary>
    public static bool IsOfUse(this ISale sale) => ShopContentList.AllFiltered(sale.CanBeApplied).Any(product => product.IsBattlePass
        ? UserProfile.Instance.battlePass is { purchased: false } && UserProfile.HasFunction(Functions.BattlePass)
        : !(OffersExtraList.TryGetValue(product.id, out var offer) && UserProfile.IsOfferSold(offer)));

    public static void UpdateCard(this ISale sale, ShopCard card)
    {
        if (!sale.CanBeApplied(card.Product)) return;
        switch (sale)
        {
            // GetData can give null for a product without a discount, so this access counts on the
            // CanBeApplied check above.
            case DiscountSale discount: card.UpdateDiscountValue(discount.GetData(card.ProductId)!.benefit); break;
            case BonusSale { data.type: BonusType.Reward }: card.SetupGiftSale(true); break;
            // Has to follow the Reward case, which would otherwise be caught here and shown as a
            // multiplier.
            case BonusSale bonus:
                // Only the extra part is shown: a multiplier of 3 on a first reward of 100 gives
                // more = 2, hence 200 and "+200%".
                var more = bonus.Multiplier - 1;
                card.UpdateForHardPackBonus((more * card.RewardSummary[0].GetMaxItemsCount).FormatNumber(),
                    string.Create(CultureInfo.InvariantCulture, $"+{more * 100}%"));
                break;
        }
    }

    /// <summary>
    /// An ended sale passes 0 instead of its past end time.
    /// </summary>
    public static void UpdateCategory(this ISale sale, ShopCategoryContainer container) =>
        container.SetupCategorySale(TypeOf(sale), sale.IsEnded() ? 0 : sale.EndTime, sale.Template.timerKey);

    static ShopCategorySales.SaleType TypeOf(ISale sale) => sale switch
    {
        DiscountSale => ShopCategorySales.SaleType.Sale,
        BonusSale { data.type: BonusType.Reward } => ShopCategorySales.SaleType.Bonus,
        _ => ShopCategorySales.SaleType.Multiplier,
    };
}
