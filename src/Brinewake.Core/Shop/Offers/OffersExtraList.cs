/*
 * Holds the table of offer settings and filters it by exact tag.
 */
namespace Brinewake.Core.Shop.Offers;

public sealed class OffersExtraList : AbstractTemplateList<OffersExtraList, OfferSettings>
{
    public static IEnumerable<OfferSettings> GetByTag(string tag) => AllFiltered(offer => offer.tag == tag);
}
