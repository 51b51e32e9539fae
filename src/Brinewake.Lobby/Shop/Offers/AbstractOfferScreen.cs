/*
 * Runs a full-screen offer from loading to leaving. Init prepares the price and loads the
 * background with input blocked; Activate then starts the countdown and allows input. A purchase
 * goes from AcceptOffer to OnOfferPurchased, which opens the reward and leaves after it, while the
 * end of the countdown leaves through LeaveWhenFree. Subclasses supply the product, the background
 * and the end time.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>An offer that fills the whole screen and has its own scene.</summary>
public abstract partial class AbstractOfferScreen
{
    bool isPurchased;

    public required Group canvasGroup;
    public required Widgets.Timer timer;
    public required OfferPrice offerPrice;

    protected abstract LobbyBackground Background { get; }
    protected abstract ShopProduct Product { get; }

    protected virtual void OnSceneLoaded(AbstractBackground found) { }
    protected abstract long GetOfferEndTime();

    public override void Init(Action onInitComplete, bool preload)
    {
        canvasGroup.Interactable = false;
        offerPrice.Setup(Product, OffersExtraList.TryGetValue(Product.id, out var offer) ? offer : null);
        LoadBackground<AbstractBackground>(Background, found =>
        {
            // Subclasses set up their scene before the screen is reported as ready.
            OnSceneLoaded(found);
            onInitComplete();
        });
    }

    public override void Activate()
    {
        base.Activate();
        timer.StartTimer(GetOfferEndTime(), Utils.FormatTimeForDailyProduct, () => Run(LeaveWhenFree()));
        canvasGroup.Interactable = true;
        // Reported here rather than in Init, which may run just to preload the screen.
        OfferReport.Shown(Product.id, settings.source);
    }

    /// <summary>A purchase that has begun may still be completed.</summary>
    IEnumerator<Wait> LeaveWhenFree()
    {
        // The lobby refuses to switch while a dialog is still closing.
        while (true)
        {
            yield return Wait.Until(() => DialogController.IsFree && !ServerConnection.IsBusy);
            // If the screen is still there afterwards, the loop waits and tries again.
            Leave();
        }
    }

    /// <summary>Does nothing if the player has left already.</summary>
    void Leave()
    {
        if (this.Exists()) LobbyUI.Instance.OpenPreviousScreen();
    }

    public override void Destroy()
    {
        // An offer that was accepted but not bought counts as declined on leaving.
        if (!isPurchased) OfferReport.Declined(Product.id);
        base.Destroy();
    }

    public void AcceptOffer()
    {
        OfferReport.Accepted(Product.id);
        // Other price types are rejected before any purchase starts.
        if (Product.priceType != PurchasePriceType.InApp)
            throw new InvalidOperationException($"Не поддерживаемый тип цены. Тип: {Product.priceType} Id: {Product.id}");
        offerPrice.Buy(OnOfferPurchased);
    }

    void OnOfferPurchased(Reward reward, List<RewardAdditionalData>? additionalRewards)
    {
        // Set before the reward opens, because leaving from there destroys the screen, and Destroy
        // would otherwise report a declined offer.
        isPurchased = true;
        DialogController.OpenReward(reward, Leave, additionalRewards);
    }
}
