namespace Brinewake.Lobby.Shop;

/// <summary>The part for the card that opens the partners' offers.</summary>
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

    /// <summary>A failed request is not reported, so this waits until it is over.</summary>
    IEnumerator<Wait> AwaitOfferwall()
    {
        yield return Wait.Until(() => !isOfferwallAwaited || !tapjoyService!.IsAwaited);
        HandleOfferwallContentRequest("tapjoy_no_content_error_text");
    }

    /// <summary>Also called when offers were loaded in advance; then nobody is waiting.</summary>
    void HandleOfferwallContentRequest(string? errorMessageKey)
    {
        if (!isOfferwallAwaited) return;
        isOfferwallAwaited = false;
        waitingScreen.Disable();
        if (!string.IsNullOrEmpty(errorMessageKey)) modalWindow.ShowTapjoyError(errorMessageKey);
    }
}
