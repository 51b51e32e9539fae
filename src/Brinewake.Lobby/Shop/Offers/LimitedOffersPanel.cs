namespace Brinewake.Lobby.Shop.Offers;

/// <summary>The offers that are still available, on the home screen. One card is visible, with arrows to the others.</summary>
public sealed class LimitedOffersPanel : Component
{
    OffersController? offersController;
    List<(OfferSettings Offer, long End)> offers = [];
    int currentCardIndex;
    Routine? nextEnd;

    public required OfferSmallCard card;
    /// <summary>Only visible if there are several offers.</summary>
    public SceneObject[] arrows = [];
    public required SceneObject nextCard;
    public required Rect cardPlace;
    public float arrowsWidth = 60;

    void Construct(OffersController? offersController) => this.offersController = offersController;

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.DataChanged, TryToUpdateOffersList);
        TryToUpdateOffersList();
    }

    /// <summary>Sorts the offers by their end and keeps the visible one.</summary>
    void TryToUpdateOffersList()
    {
        var current = offers.ElementAtOrDefault(currentCardIndex).Offer;
        offers = [.. OffersExtraList.Iterator.Where(IsShown).Select(offer => (offer, UserProfile.GetOfferEndShowTimer(offer.id)!.timerEnds))
            .OrderBy(offer => offer.timerEnds)];
        currentCardIndex = Math.Max(0, offers.FindIndex(offer => offer.Offer == current));
        ShowCurrent();
        AwaitNextEnd();
    }

    /// <summary>Offers may have ended while the panel was hidden.</summary>
    protected override void OnEnabled() => AwaitNextEnd();

    void AwaitNextEnd()
    {
        nextEnd?.Stop();
        if (offers.Count > 0 && Object.InUse) nextEnd = Run(AwaitEnd(offers[0].End));
    }

    /// <summary>
    /// Waits for the first offer to end, even if another one is visible. A sale hidden because of that offer then gets its own card again.
    /// </summary>
    static IEnumerator<Wait> AwaitEnd(long time)
    {
        yield return Wait.ForMoment(time);
        GlobalEventManager.SendEvent(GlobalEvents.ShopSalesChanged);
    }

    public static bool IsShown(OfferSettings offer) =>
        UserProfile.GetOfferEndShowTimer(offer.id) is { } timer && Utils.GetCurrentTime() < timer.timerEnds
            && !UserProfile.IsOfferSold(offer) && !offer.CanBeReplaced()
            && (offer.offerType != OfferType.AdaptiveShip
                || UserProfile.Instance.shipAdaptiveOfferData is { isBought: false, IsExpired: false } own && own.OfferId == offer.id);

    void ShowCurrent()
    {
        Object.Active = offers.Count > 0;
        nextCard.Active = offers.Count > 1;
        foreach (var arrow in arrows) arrow.Active = offers.Count > 1;
        cardPlace.Width = Rect!.Width - (offers.Count > 1 ? arrowsWidth : 0);
        if (offers.Count > 0) card.Init(offers[currentCardIndex].Offer, offers[currentCardIndex].End);
    }

    public void ToNextOffer() => Turn(1);
    public void ToPrevOffer() => Turn(-1);

    void Turn(int step)
    {
        if (offers.Count == 0) return;
        currentCardIndex = (currentCardIndex + step + offers.Count) % offers.Count;
        ShowCurrent();
    }

    public void OnClick()
    {
        if (offers.Count > 0) offersController?.ShowOfferByOfferId(offers[currentCardIndex].Offer.id, null, OfferDialog.Source.Manual);
    }
}
