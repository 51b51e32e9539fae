/*
 * Keeps a queue of offers and opens them through the dialog controller. HasInfoToShow fills the
 * queue and tells whether anything waits; ShowInfo then takes out the first offer and opens it.
 * The queue is held twice, as rules with their sources and as sorted offer ids, and both must
 * contain the same offers. Other code can open an offer directly by rule or offer id, which
 * bypasses the queue.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Opens offers by itself, one at a time, when their rules apply or their last chance has begun.</summary>
public sealed class OffersController : SceneInformationProvider, ISceneService
{
    /// <summary>In the order in which they were found; offersShowOrder has the order for showing them.</summary>
    readonly List<(OfferShowRulesTemplate Rule, OfferDialog.Source Source)> offersToShow = [];
    /// <summary>
    /// Offer ids sorted by OfferComparer. Each id must have its entry in offersToShow, because
    /// ShowInfo looks the rule up there.
    /// </summary>
    string[] offersShowOrder = [];

    public override InformationType InfoType => InformationType.Offer;
    public override IReadOnlyList<GlobalEvents> WakingEvents =>
        [.. base.WakingEvents, GlobalEvents.OnTutorialHintShown, GlobalEvents.OnTutorialStepTrigger];

    public override bool HasInfoToShow()
    {
        // While dialogs are busy nothing is collected, so the triggers are checked only on a later
        // call.
        if (!dialogController.IsQuiet()) return false;
        CollectOffersToShow();
        return offersShowOrder.Length > 0;
    }

    /// <summary>
    /// Call only after HasInfoToShow has returned true, since an empty order has no element 0.
    /// </summary>
    public override void ShowInfo()
    {
        var next = offersToShow.Find(offer => offer.Rule.offerId == offersShowOrder[0]);
        offersToShow.Remove(next);
        offersShowOrder = offersShowOrder[1..];
        ShowOffer(next.Rule, null, next.Source);
    }

    // ---- choosing offers

    /// <summary>An offer that was found once stays in the queue, even if its rule no longer applies.</summary>
    void CollectOffersToShow()
    {
        // Sold offers leave the list first, then their ids leave the order, because IsPending
        // reads the list.
        if (offersToShow.RemoveAll(offer => UserProfile.IsOfferSold(OffersExtraList.Get(offer.Rule.offerId))) > 0)
            offersShowOrder = [.. offersShowOrder.Where(IsPending)];
        // Counted after the removal, so that one offer removed and one added still counts as
        // growth and leads to a new sorting.
        var known = offersToShow.Count;
        foreach (var rule in OffersShowRulesTemplateList.Iterator)
            if (OffersExtraList.TryGetValue(rule.offerId, out var offer) && IsOnSale(offer) && !offer.CanBeReplaced() && !IsPending(offer.id)
                && rule.CheckTriggers())
                offersToShow.Add((rule, OfferDialog.Source.Trigger));
        // These offers need no rule of their own, so one is made with just the id. IsPending also
        // sees what the first loop has added, which keeps an offer from being queued twice.
        foreach (var offer in OffersExtraList.Iterator)
            if (IsLastChanceDue(offer) && !UserProfile.IsOfferSold(offer) && !IsPending(offer.id))
                offersToShow.Add((new() { offerId = offer.id }, OfferDialog.Source.LastChance));
        if (offersToShow.Count > known)
            offersShowOrder = [.. offersToShow.Select(offer => offer.Rule).Order(new OfferComparer()).Select(rule => rule.offerId)];
    }

    static bool IsOnSale(OfferSettings offer) =>
        !UserProfile.IsOfferSold(offer) && ShopContentList.TryGetValue(offer.id, out var product) && product.CanBeSellingToday();
    /// <summary>
    /// The comparison is strict: a timer that ends exactly now is not yet due.
    /// </summary>
    static bool IsLastChanceDue(OfferSettings offer) =>
        offer.HasExtraTime && UserProfile.GetOfferEndShowTimer(offer.id) is { isLastChance: false } timer && timer.timerEnds < Utils.GetCurrentTime();
    bool IsPending(string offerId) => offersToShow.Exists(offer => offer.Rule.offerId == offerId);

    // ---- showing an offer

    void ShowOffer(OfferShowRulesTemplate offer, Action? onClose, OfferDialog.Source source) =>
        dialogController.OpenDialog(new(Dialog.Offer, new OfferDialog.Settings(offer, source), onClose));

    /// <param name="ruleId">If this rule does not exist, onClose is called at once.</param>
    public void ShowOfferByRulesId(string ruleId, Action? onClose, OfferDialog.Source source = OfferDialog.Source.Trigger)
    {
        if (OffersShowRulesTemplateList.TryGetValue(ruleId, out var rule)) ShowOffer(rule, onClose, source);
        else onClose?.Invoke();
    }

    public void ShowOfferByOfferId(string offerId, Action? onClose, OfferDialog.Source source)
    {
        if (OffersExtraList.Get(offerId).offerType == OfferType.AdaptiveShip) TryToShowShipOfferScreen(OfferDialog.Source.Manual, false);
        else ShowOffer(new() { offerId = offerId, instantShowCloseButton = true }, onClose, source);
    }

    /// <summary>The offer for a newly bought ship opens by itself only once.</summary>
    public bool TryToShowShipOfferScreen(OfferDialog.Source source, bool isCloseCurrentScreen)
    {
        if (UserProfile.Instance.shipAdaptiveOfferData is not { isBought: false, IsExpired: false } offer) return false;
        // The stored end time marks an offer as already opened. If endTime is 5000, the first
        // automatic call stores 5000 and the next one finds it and stops; an offer with another
        // end time opens again. A manual call skips this check.
        if (source != OfferDialog.Source.Manual && UserProfile.GetOfferEndShowTimer(offer.OfferId)?.timerEnds == offer.endTime) return false;
        UserProfile.SetOfferEndShowTimestamp(offer.OfferId, offer.endTime, false);
        LobbyUI.Instance.OpenShipOfferScreen(source, isCloseCurrentScreen);
        return true;
    }
}
