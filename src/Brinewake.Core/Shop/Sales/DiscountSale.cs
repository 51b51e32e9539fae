/*
 * Finds the discount that a sale gives to a product. It applies only if the product is paid for in
 * the app and is listed in the sale's template.
 */
namespace Brinewake.Core.Shop.Sales;

/// <summary>Reduces the price of some products.</summary>
public sealed class DiscountSale(ShopSale shopSale, string triggerGroupId) : SaleBase(shopSale, triggerGroupId), ISale
{
    public DiscountData[] data => Template.discounts;

    public bool HasProduct(string productId) => GetData(productId) != null;
    /// <summary>
    /// The first entry for the product wins; null means that it has no discount.
    /// </summary>
    public DiscountData? GetData(string productId) => Array.Find(data, discount => discount.productId == productId);
    public bool CanBeApplied(ShopProduct product) => product.priceType == PurchasePriceType.InApp && HasProduct(product.id);
    public string GetRewardTag() => "";
    /// <summary>Only the price changes.</summary>
    public void ApplyToReward(ServerReward reward, ServerProfileData profile, ShopProduct product) { }
}
