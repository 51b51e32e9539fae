namespace Brinewake.Lobby.Shop;

/// <summary>The part for the timers: when a product is available again, and when it is withdrawn. They stop while the card is hidden.</summary>
public sealed partial class ShopCard
{
    Routine? restocking, untilTomorrow, untilEnd;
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
        if (shopProduct == null) return;
        if (shopProduct.Currency != null && Price < 1 && CanBeSellingToday() && freeProductTimerContainer != null)
            untilTomorrow = Run(CountDay(freeProductTimerContainer));
        if (PriceType == PurchasePriceType.Time) UpdateForFreeProduct();
        if (shopProduct.TimeLimited && CanBeSellingToday() && limitedProductTimerContainer != null)
            untilEnd = Run(CountToEnd(limitedProductTimerContainer));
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
        priceText.Value = GetRestockTimerText();
        if (Object.InUse && restocking is not { Done: false }) restocking = Run(Restock());
    }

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
        $"{Localization.Instance.Get("shop_free_product_timer_prefix")} {Utils.FormatTimeForFreeProduct(restockTimeRemains)}";

    /// <summary>Whether an advertisement can make the gift available early.</summary>
    bool CheckAdsStatus(bool hideIcon)
    {
        if (hideIcon) adsIcon.Active = false;
        return adsService is { RewardedVideoReady: true } && PriceType == PurchasePriceType.Time && RestockLeft >= 0
            && UserProfile.IsRewardForAdsAvailable(ProductId);
    }

    void EnableAds()
    {
        restocking?.Stop();
        SetupBuyButton(CardState.Free);
        adsIcon.Active = true;
    }

    public void UpdateAdsStatus()
    {
        if (CheckAdsStatus(true)) EnableAds();
    }

    // ---- countdowns to a fixed time

    IEnumerator<Wait> CountDay(SceneObject shown)
    {
        shown.Active = true;
        for (var left = Utils.GetNextDayTimeLeft(); left >= 0; left--)
        {
            freeProductTimer!.Value = Utils.FormatTimeForDailyProduct(left);
            yield return Wait.Seconds(1);
        }
        shown.Active = false;
    }

    IEnumerator<Wait> CountToEnd(SceneObject shown)
    {
        shown.Active = true;
        for (var left = (long)(shopProduct.endDate - Utils.GetCurrentDate()).TotalSeconds; left >= 0;)
        {
            limitedProductTimer!.Value = Utils.FormatTimeForLimitedProduct(left);
            var wait = GetWaitingTime(Utils.GetTimeFormatSuffixForShopProduct(left));
            yield return Wait.Seconds(wait);
            left -= wait;
        }
        Object.Active = shown.Active = false;
    }

    /// <summary>Seconds until the smallest displayed unit changes.</summary>
    static long GetWaitingTime(string format) =>
        Utils.GetCurrentDate().TimeOfDay is var now && format.EndsWith('d') ? 86_401 - 3600 * now.Hours - 60 * now.Minutes - now.Seconds
            : format.EndsWith('h') ? 3601 - 60 * now.Minutes - now.Seconds
            : format.EndsWith('m') ? 61 - now.Seconds
            : 1;
}
