/*
 * Lists the ways to pay for a product, with text names.
 */
namespace Brinewake.Core.Shop;

public enum PurchasePriceType
{
    [Name("soft")] Soft,
    [Name("hard")] Hard,
    [Name("inapp")] InApp,
    [Name("time")] Time,
    [Name("free")] Free,
}
