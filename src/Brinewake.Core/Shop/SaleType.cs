/*
 * Tells discount sales from bonus sales, each with a text name.
 */
namespace Brinewake.Core.Shop;

public enum SaleType
{
    [Name("discount")] Discount,
    [Name("bonus")] Bonus,
}
