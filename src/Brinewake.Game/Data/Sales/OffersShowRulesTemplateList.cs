/*
 * Holds the display rules of offers; one offer may have several, so a lookup returns a new list.
 */
namespace Brinewake.Data.Sales;

public sealed class OffersShowRulesTemplateList : AbstractTemplateList<OffersShowRulesTemplateList, OfferShowRulesTemplate>
{
    public static List<OfferShowRulesTemplate> GetRulesForOffer(string offerId) => [.. AllFiltered(rule => rule.offerId == offerId)];
}
