namespace Brinewake.Lobby.Shop;

/// <summary>One card leads to the offers of partners.</summary>
public sealed partial class ShopDialog
{
    TapjoyService? tapjoyService;
    bool isOfferwallAwaited;

    bool IsOfferwallSold =>
        tapjoyService is { IsInitialized: true } && (GameParameters.isTapjoyEnabledForPayers || UserProfile.Instance.purchasesSum <= 0);

    void OnTapjoyClick(ShopCard card)
    {
        if (!UserProfile.IsTapjoyShown)
        {
            UserProfile.IsTapjoyShown = true;
            LocalSaveManager.SaveTapjoyShown();
            UpdateFreeProductNotifications();
        }
        isOfferwallAwaited = true;
        waitingScreen.Enable();
        tapjoyService!.ShowOfferwall();
        card.OnCardClickHandled();
        if (isOfferwallAwaited) Run(AwaitOfferwall());
    }

    /// <summary>A request that fails tells nobody.</summary>
    IEnumerator<Wait> AwaitOfferwall()
    {
        yield return Wait.Until(() => !isOfferwallAwaited || !tapjoyService!.IsAwaited);
        HandleOfferwallContentRequest("tapjoy_no_content_error_text");
    }

    /// <summary>Offers that are fetched ahead of time call too, and then nobody waits.</summary>
    void HandleOfferwallContentRequest(string? errorMessageKey)
    {
        if (!isOfferwallAwaited) return;
        isOfferwallAwaited = false;
        waitingScreen.Disable();
        if (!string.IsNullOrEmpty(errorMessageKey)) modalWindow.ShowTapjoyError(errorMessageKey);
    }
}
