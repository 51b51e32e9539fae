/*
 * Lists the product categories. ShopProduct treats Offer, SpecialOffer and AdaptiveOffer as
 * offers, which skip its selling dates.
 */
namespace Brinewake.Core.Shop;

public enum ShopCategory
{
    [Name("pass")] Pass,
    [Name("set")] Set,
    [Name("offer")] Offer,
    [Name("special_offer")] SpecialOffer,
    [Name("hard")] Hard,
    [Name("soft")] Soft,
    [Name("everyday")] Everyday,
    [Name("boosters")] Boosters,
    [Name("medals")] Medals,
    [Name("adaptive_offer")] AdaptiveOffer,
}
