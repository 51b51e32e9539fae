/*
 * Holds the shop, product and price of a purchase as texts.
 */
namespace Brinewake.Core.Shop;

public sealed class PurchaseData
{
    public string shopId = "", productId = "", price = "";
}
