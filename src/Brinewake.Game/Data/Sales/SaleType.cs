/*
 * Tells a discount from a bonus, each paired with lower-case text.
 */
namespace Brinewake.Data.Sales;

public enum SaleType
{
    [Name("discount")] Discount,
    [Name("bonus")] Bonus,
}
