/*
 * Holds the table of offer show rules and copies those that match an offer into a new list.
 */
namespace Brinewake.Core.Shop.Offers;

public sealed class OffersShowRulesTemplateList : AbstractTemplateList<OffersShowRulesTemplateList, OfferShowRulesTemplate>
{
    public static List<OfferShowRulesTemplate> GetRulesForOffer(string offerId) => [.. AllFiltered(rule => rule.offerId == offerId)];
}
