/*
 * Holds the table of offer show rules and lists those of one offer.
 */
namespace Brinewake.Core.Shop;

public sealed class OffersShowRulesTemplateList : AbstractTemplateList<OffersShowRulesTemplateList, OfferShowRulesTemplate>
{
    public static List<OfferShowRulesTemplate> GetRulesForOffer(string offerId) => [.. AllFiltered(rule => rule.offerId == offerId)];
}
