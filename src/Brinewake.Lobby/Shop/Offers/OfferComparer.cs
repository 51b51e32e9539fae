/*
 * Decides the order in which OffersController shows its queued offers. Compare first ranks by
 * FlagOf, which works out from the stored timer which time would start if the offer were shown
 * now. Equal flags other than 0 are ranked by the length of that time, flags of 0 by price and
 * then priority. Both arguments must be non-null.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Sorts offers: first those whose discount or last chance begins when they are shown, then paid before free ones, by priority.</summary>
public sealed class OfferComparer : IComparer<OfferShowRulesTemplate>
{
    const int Discount = 2, LastChance = 1;

    public int Compare(OfferShowRulesTemplate? left, OfferShowRulesTemplate? right)
    {
        var (leftFlag, rightFlag) = (FlagOf(left!), FlagOf(right!));
        // The operands are swapped so that the higher flag comes first: 3 (discount and last
        // chance), then 2, 1 and 0.
        if (leftFlag != rightFlag) return rightFlag.CompareTo(leftFlag);
        if (leftFlag != 0) return TimeOf(left!, leftFlag).CompareTo(TimeOf(right!, rightFlag));
        var byPrice = IsFree(left!).CompareTo(IsFree(right!));
        return byPrice != 0 ? byPrice : left!.priority.CompareTo(right!.priority);
    }

    static int FlagOf(OfferShowRulesTemplate rule)
    {
        if (!OffersExtraList.TryGetValue(rule.offerId, out var offer)) return 0;
        var timer = UserProfile.GetOfferEndShowTimer(offer.id);
        var isLastChance = ExtraTimeWillBeSet(timer, offer);
        if (!isLastChance && !BaseTimeWillBeSet(timer, offer)) return 0;
        // A first showing without a discount also gives 0, so such an offer is ranked by price and
        // priority.
        return (offer.HasDiscount ? Discount : 0) + (isLastChance ? LastChance : 0);
    }

    static bool BaseTimeWillBeSet(OfferTimer? timer, OfferSettings offer) => timer == null && HasTime(offer) && offer.stayInShopTime > 0;

    static bool ExtraTimeWillBeSet(OfferTimer? timer, OfferSettings offer) =>
        timer is { isLastChance: false } && HasTime(offer) && timer.timerEnds < Utils.GetCurrentTime() && offer.stayInShopExtraTime > 0;

    static bool HasTime(OfferSettings offer) => !offer.stayInShopForever || offer.HasDiscount;
    static int TimeOf(OfferShowRulesTemplate rule, int flag) =>
        OffersExtraList.Get(rule.offerId) is var offer && (flag & LastChance) != 0 ? offer.stayInShopExtraTime : offer.stayInShopTime;
    static bool IsFree(OfferShowRulesTemplate rule) => ShopContentList.TryGetValue(rule.offerId, out var product) && product.IsFree;
}
