/*
 * Wraps an IOfferwall, whose events drive the state kept here. Initialize connects; once
 * connected, the offers are loaded ahead of need, and again after they are dismissed.
 * ShowOfferwall opens loaded offers at once, or starts a request and marks the player as waiting,
 * so that the answer opens them. Separately, CheckBalance requests the balance, whose answer
 * updates CurrentBalance and goes to the balance callback, and ConsumeCurrency spends it.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>The partners' offers that the shop can open, and the gems earned there.</summary>
public sealed class TapjoyService
{
    readonly IOfferwall offerwall;
    readonly UMPBridge? consent;
    readonly AnrSupervisor? anrSupervisor;
    Action<string, int>? checkBalanceCallback;
    Action<string?>? contentRequestCallback;
    bool isInitializationInProgress, isContentAvailable;

    public bool IsInitialized { get; private set; }
    /// <summary>Whether the player is waiting for the offers to load.</summary>
    public bool IsAwaited { get; private set; }
    public int CurrentBalance { get; private set; }

    public TapjoyService(IOfferwall offerwall, UMPBridge? consent = null, AnrSupervisor? anrSupervisor = null)
    {
        (this.offerwall, this.consent, this.anrSupervisor) = (offerwall, consent, anrSupervisor);
        offerwall.Connected += OnConnected;
        offerwall.ConnectFailed += OnConnectFail;
        offerwall.ContentAnswered += HandlePlacementRequestSuccess;
        offerwall.ContentFailed += HandlePlacementRequestFailure;
        offerwall.ContentDismissed += HandlePlacementContentDismiss;
        offerwall.BalanceReceived += HandleGetCurrencyBalanceResponse;
        // After a spend the balance reads 0 until the next BalanceReceived, so IsEnoughCurrency
        // refuses in between.
        offerwall.Spent += () => CurrentBalance = 0;
    }

    public void SetCheckBalanceCallback(Action<string, int>? callback) => checkBalanceCallback = callback;
    /// <param name="callback">Receives null if the offers open, otherwise the text id of the reason.</param>
    public void SetContentRequestCallback(Action<string?>? callback) => contentRequestCallback = callback;

    public void Initialize()
    {
        if (IsInitialized || isInitializationInProgress || RestrictionByDeviceModelTemplateList.IsRestricted(AnrRestriction.Tapjoy)) return;
        // Set before Connect, so that a handler called from within Connect can clear it; set
        // afterwards, it could stay true and block later calls.
        isInitializationInProgress = true;
        offerwall.Connect();
        // A player who was never asked has not agreed.
        if (consent == null) offerwall.SetConsent(false);
        else consent.GetConsent(null, offerwall.SetConsent);
    }

    void OnConnected()
    {
        (IsInitialized, isInitializationInProgress) = (true, false);
        RequestContent(isPlayerWaiting: false);
    }

    void OnConnectFail()
    {
        // With both connection flags cleared, a later Initialize can try again.
        IsInitialized = isInitializationInProgress = isContentAvailable = false;
        World.Current.Log.Warn("The partners cannot be reached");
    }

    // ---- showing the offers

    public void ShowOfferwall()
    {
        if (!IsInitialized) contentRequestCallback?.Invoke("tapjoy_no_init_error_text");
        else if (isContentAvailable) ShowContent();
        else RequestContent(isPlayerWaiting: true);
    }

    /// <summary>
    /// Drops the earlier availability first, so ShowOfferwall cannot open old content while the new
    /// request runs.
    /// </summary>
    void RequestContent(bool isPlayerWaiting)
    {
        (isContentAvailable, IsAwaited) = (false, isPlayerWaiting);
        offerwall.RequestContent();
    }

    void HandlePlacementRequestSuccess(bool hasContent)
    {
        isContentAvailable = hasContent;
        // The wait ends before the callback or ShowContent runs, and the copy still tells whether
        // a player asked. Content loaded ahead is just marked as available.
        var isAwaited = IsAwaited;
        IsAwaited = false;
        if (!hasContent) contentRequestCallback?.Invoke("tapjoy_no_content_error_text");
        else if (isAwaited) ShowContent();
    }

    void HandlePlacementRequestFailure(string fault)
    {
        isContentAvailable = IsAwaited = false;
        World.Current.Log.Warn("The partners' offers do not come: " + fault);
    }

    void ShowContent()
    {
        AnalyticsUtils.SendEvent("tapjoy_offerwall_open", new Dictionary<string, object> { ["level"] = UserProfile.Instance.level });
        // Runs while the offers are open; HandlePlacementContentDismiss stops it.
        anrSupervisor?.Start();
        offerwall.ShowContent();
        contentRequestCallback?.Invoke(null);
    }

    void HandlePlacementContentDismiss()
    {
        anrSupervisor?.Stop();
        RequestContent(isPlayerWaiting: false);
    }

    // ---- the gems earned

    public void CheckBalance()
    {
        // Without a connection no request is sent, and so no callback follows.
        if (IsInitialized) offerwall.GetBalance();
    }

    void HandleGetCurrencyBalanceResponse(string currencyName, int balance)
    {
        CurrentBalance = balance;
        checkBalanceCallback?.Invoke(currencyName, balance);
    }

    /// <summary>
    /// With a CurrentBalance of 50, a request for 50 passes, while 51 and 0 fail.
    /// </summary>
    public bool IsEnoughCurrency(int balance) => balance > 0 && IsInitialized && CurrentBalance >= balance;

    /// <summary>
    /// Returns true once the spend is requested; CurrentBalance changes later, when Spent is
    /// raised.
    /// </summary>
    public bool ConsumeCurrency(int balance)
    {
        if (!IsEnoughCurrency(balance)) return false;
        offerwall.Spend(balance);
        return true;
    }
}
