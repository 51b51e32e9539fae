/*
 * Runs up to three routines per card: a restock countdown on the price button, one to the next day
 * for a free daily product, and one to the end of a limited product. StartTimers launches them
 * from OnEnabled or Configure, and OnDisabled stops them. The time left is worked out from the
 * clock and stored times, so a restart loses nothing. A ready rewarded advertisement takes
 * precedence over the restock countdown.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>The part for the timers: when a product is available again, and when it is withdrawn. They stop while the card is hidden.</summary>
public sealed partial class ShopCard
{
    Routine? restocking, untilTomorrow, untilEnd;
    /// <summary>
    /// The last RestockLeft that was tested, in seconds, kept so that GetRestockTimerText shows
    /// that same value.
    /// </summary>
    long restockTimeRemains;

    /// <summary>For a daily gift, shows the time until the next one.</summary>
    public SceneObject? freeProductTimerContainer;
    public Text? freeProductTimer;
    public SceneObject? limitedProductTimerContainer;
    public Text? limitedProductTimer;

    void HideTimers()
    {
        freeProductTimerContainer?.Active = false;
        limitedProductTimerContainer?.Active = false;
    }

    protected override void OnEnabled()
    {
        // The card can be enabled before Configure has set a product; Configure then starts the
        // timers itself.
        if (shopProduct != null) StartTimers();
    }

    void StartTimers()
    {
        if (shopProduct.Currency != null && Price < 1 && CanBeSellingToday() && freeProductTimerContainer != null)
            untilTomorrow = Run(Count(freeProductTimerContainer, freeProductTimer!, Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft(),
                Utils.FormatTimeForDailyProduct));
        if (PriceType == PurchasePriceType.Time) UpdateForFreeProduct();
        if (shopProduct.TimeLimited && CanBeSellingToday() && limitedProductTimerContainer != null)
            untilEnd = Run(Count(limitedProductTimerContainer, limitedProductTimer!, Utils.GetTime(shopProduct.endDate),
                Utils.FormatTimeForLimitedProduct));
    }

    protected override void OnDisabled()
    {
        restocking?.Stop();
        untilTomorrow?.Stop();
        untilEnd?.Stop();
    }

    // ---- gifts that become available again

    public void UpdateForFreeProduct()
    {
        // Passing true hides the advertisement icon even if the check fails, so the states below
        // start without it.
        if (CheckAdsStatus(true))
        {
            EnableAds();
            return;
        }
        restockTimeRemains = RestockLeft;
        if (restockTimeRemains < 1)
        {
            SetupBuyButton(CardState.Free);
            return;
        }
        SetupBuyButton(CardState.Locked);
        // Has to follow SetupBuyButton, which writes its own text for the locked state.
        priceText.Value = GetRestockTimerText();
        // Configure can get here twice, through PriceSetup and StartTimers; the Done test prevents
        // a second countdown beside a running one.
        if (Object.InUse && restocking is not { Done: false }) restocking = Run(Restock());
    }

    /// <summary>
    /// Received at 1000 with a restock time of 3600, at 1600 there are 3000 seconds left. Zero or
    /// less means the gift is available.
    /// </summary>
    long RestockLeft => UserProfile.GetFreeProductReceiveTime(ProductId) + shopProduct.RestockTime - Utils.GetCurrentTime();

    IEnumerator<Wait> Restock()
    {
        for (; (restockTimeRemains = RestockLeft) >= 1;)
        {
            priceText.Value = GetRestockTimerText();
            yield return Wait.Seconds(1);
        }
        SetupBuyButton(CardState.Free);
        UpdateNotificator();
    }

    string GetRestockTimerText() =>
        string.Join(Localization.Instance.Space, Localization.Instance.Get("shop_free_product_timer_prefix"),
            Utils.FormatTimeForFreeProduct(restockTimeRemains));

    /// <summary>Whether an advertisement can make the gift available early.</summary>
    bool CheckAdsStatus(bool hideIcon)
    {
        if (hideIcon) adsIcon.Active = false;
        // Once RestockLeft is negative the gift is free anyway, so no advertisement is offered for
        // it.
        return adsService is { RewardedVideoReady: true } && PriceType == PurchasePriceType.Time && RestockLeft >= 0
            && UserProfile.IsRewardForAdsAvailable(ProductId);
    }

    void EnableAds()
    {
        // A countdown left running would overwrite the button's text in its next round.
        restocking?.Stop();
        SetupBuyButton(CardState.Free);
        adsIcon.Active = true;
    }

    public void UpdateAdsStatus()
    {
        if (CheckAdsStatus(true)) EnableAds();
    }

    // ---- countdowns to a fixed time

    IEnumerator<Wait> Count(SceneObject shown, Text text, long end, Func<long, string> format)
    {
        shown.Active = true;
        // Reads the clock in every round, so inexact waits do not add up.
        for (long left; (left = Utils.GetTimeLeft(end)) > 0;)
        {
            text.Value = format(left);
            yield return Wait.Seconds(1);
        }
        shown.Active = false;
        // When the time is up the whole card disappears if its product can no longer be sold
        // today.
        Object.Active = CanBeSellingToday();
    }
}
