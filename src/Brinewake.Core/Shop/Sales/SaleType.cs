/*
 * Tells discount sales from bonus sales, each with a text name.
 */
namespace Brinewake.Core.Shop.Sales;

public enum SaleType
{
    [Name("discount")] Discount,
    [Name("bonus")] Bonus,
}
