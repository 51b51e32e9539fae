/*
 * Routes events and errors from static calls to the provider objects, and gathers the player's
 * properties that providers may attach. The enabled services are stored first; Init then builds
 * the providers once, starts them and empties the two waiting queues. Until that has happened,
 * SendEvent and SendError fill the queues; afterwards they reach the providers that are
 * initialized at that moment. Error lines in the log take the same path through HandleException.
 * Traffic quality providers form a separate list with its own send method.
 */
namespace Brinewake.Core.Services.Analytics;

/// <summary>
/// Passes all analytics events to the services enabled by the server. Until there are any and the player has agreed, the events wait here.
/// </summary>
public sealed partial class AnalyticsUtils : SingletonAutoCreateBehaviour<AnalyticsUtils>
{
    /// <summary>Limits the memory used by waiting events: the oldest are dropped first.</summary>
    public const int MostKept = 1000;

    /// <summary>Screens and dialogs that players open on purpose; all others are only passed on the way.</summary>
    public static ReadOnlySpan<LobbyScreen> TrackedScreens => [LobbyScreen.Campaign, LobbyScreen.ShipUpgrade, LobbyScreen.Ship];
    public static ReadOnlySpan<Dialog> TrackedDialogs =>
        [Dialog.DailyTasks, Dialog.GloryRoad, Dialog.Forge, Dialog.EquipmentUpgrade, Dialog.ItemUpgrade, Dialog.ItemInfo, Dialog.Shop];

    readonly Queue<DeferredEvent> deferredEvents = [];
    readonly Queue<DeferredError> deferredErrors = [];
    /// <summary>
    /// One dictionary, refreshed in place and handed out itself, so a caller that keeps it sees
    /// later values. The entries given here are what callers get while there is no player profile.
    /// </summary>
    readonly Dictionary<string, object> analyticsProps = new() { ["cohort_day"] = 0, ["ship_id"] = "", ["session_num"] = 0 };
    List<IAnalyticsProvider> analyticsProviders = [], trafficQualityProviders = [];
    AnalyticsProviderType[] enabledAnalyticsProviders = [];
    TrafficQualityProviderType[] enabledTrafficQualityProviders = [];
    /// <summary>
    /// Once isInited is set, reports are no longer queued, whether or not a provider is ready.
    /// </summary>
    bool isInited, isReportingError;

    /// <summary>Waiting events, the oldest first.</summary>
    public IReadOnlyCollection<DeferredEvent> DeferredEvents => deferredEvents;

    /// <summary>
    /// Only stores the choice; it takes effect when Init is called afterwards.
    /// </summary>
    public static void SetEnabledAnalyticsProviders(AnalyticsProviderType[] providers) => Instance.enabledAnalyticsProviders = providers;
    public static void SetEnabledTrafficQualityProviders(TrafficQualityProviderType[] providers) =>
        Instance.enabledTrafficQualityProviders = providers;

    protected override void OnAwake()
    {
        Init();
        World.Log.Written += HandleException;
    }

    /// <summary>
    /// Pairs with the subscription in OnAwake; otherwise the log would keep this object alive and
    /// go on calling it.
    /// </summary>
    protected override void Destroyed() => World.Log.Written -= HandleException;

    /// <summary>Called whenever consent or the enabled services may have changed. Providers that are not ready yet may try again.</summary>
    public void Init()
    {
        var service = (IReportService?)World.Services.Find(typeof(IReportService));
        // The && binds before the ||, so consent is required only of a service whose data leaves
        // the device. One enabled provider of either sort is enough to go on.
        if (service == null || service.LeavesDevice && !UserProfile.GDPRAccepted
            || enabledAnalyticsProviders.Length + enabledTrafficQualityProviders.Length == 0)
            return;
        if (!isInited)
        {
            // Has to be set before the queues are emptied below: otherwise SendEvent would put
            // each event back and the loop would not end.
            isInited = true;
            var factory = new AnalyticsProviderFactory(service);
            // OfType drops the nulls that the factory returns for values it has no provider for.
            analyticsProviders = [.. enabledAnalyticsProviders.Select(factory.Create).OfType<IAnalyticsProvider>()];
            trafficQualityProviders = [.. enabledTrafficQualityProviders.Select(factory.Create).OfType<IAnalyticsProvider>()];
        }
        // Later calls of Init skip the building above and come here, which gives providers that
        // are still not initialized another chance.
        foreach (var provider in analyticsProviders.Concat(trafficQualityProviders).Where(provider => !provider.IsInitialized)) provider.Init();
        while (deferredEvents.TryDequeue(out var late)) SendEvent(late.Name, late.Parameters);
        while (deferredErrors.TryDequeue(out var late)) SendError(late.Message, late.StackTrace);
    }

    /// <summary>
    /// Evaluated anew for each report, so a provider whose start finishes late receives events from
    /// then on.
    /// </summary>
    IEnumerable<IAnalyticsProvider> Ready => analyticsProviders.Where(provider => provider.IsInitialized);

    public static void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null)
    {
        var own = Instance;
        if (!own.isInited) Keep(own.deferredEvents, new(eventName, parameters));
        else foreach (var provider in own.Ready) provider.SendEvent(eventName, parameters);
    }

    public static void SendError(string message, string stackTrace)
    {
        var own = Instance;
        if (!own.isInited) Keep(own.deferredErrors, new(message, stackTrace));
        else foreach (var provider in own.Ready) provider.SendError(message, stackTrace);
    }

    static void Keep<T>(Queue<T> waiting, T report)
    {
        // Removing before adding holds each queue to the limit: with 1000 waiting, the next report
        // pushes out the first.
        if (waiting.Count == MostKept) waiting.Dequeue();
        waiting.Enqueue(report);
    }

    /// <summary>
    /// Not queued: before Init has built the providers the list is empty, and the event is dropped.
    /// </summary>
    public static void SendDevEvent(string message, IReadOnlyDictionary<string, object>? parameters = null)
    {
        foreach (var provider in Instance.Ready) provider.SendDevEvent(message, parameters);
    }

    /// <summary>
    /// Reaches only the traffic quality providers, which SendEvent does not serve. Like developer
    /// events, these are not kept for later.
    /// </summary>
    public static void SendTrafficQalityEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null)
    {
        foreach (var provider in Instance.trafficQualityProviders.Where(provider => provider.IsInitialized))
            provider.SendEvent(eventName, parameters);
    }

    /// <summary>Without this guard, a provider that logs an error while reporting one would loop for ever.</summary>
    void HandleException(LogKind kind, string text)
    {
        // Errors logged while another is being reported are dropped here. The finally below lifts
        // the block even if a provider throws.
        if (kind != LogKind.Error || isReportingError) return;
        isReportingError = true;
        // The first line becomes the message and the rest the stack trace: "A\nB\nC" gives "A" and
        // "B\nC". A text of one line has an empty stack trace.
        var end = text.IndexOf('\n');
        try { SendError(end < 0 ? text : text[..end], end < 0 ? "" : text[(end + 1)..]); }
        finally { isReportingError = false; }
    }

    // ---- who the player is

    public IReadOnlyDictionary<string, object> GetAnalyticsProps()
    {
        UpdateAnalyticsProps();
        return analyticsProps;
    }

    public static string GetInstallStore() => "Desktop";

    void UpdateAnalyticsProps()
    {
        // Without a profile the earlier values stay as they are.
        if (UserProfile.Instance is not { } player) return;
        var ship = player.GetCurrentShip();
        // No connection and an empty account id both end up as "none" below.
        var account = ServerConnection.DoesInstanceExist() ? ServerConnection.Instance.socialServiceAuthorizationId : "";
        analyticsProps["user_name"] = player.name;
        analyticsProps["level"] = player.level;
        analyticsProps["device_id"] = Utils.GetDeviceId(false);
        analyticsProps["profile_guest_id"] = Utils.GetDeviceId(true);
        analyticsProps["social_network_profile_id"] = account.Length == 0 ? "none" : account;
        analyticsProps["user_id"] = UserProfile.UserId;
        analyticsProps["ship_id"] = ship?.templateId ?? "";
        // Power is measured only if there is a ship; without one the value is 0 and ship_id is
        // empty.
        analyticsProps["ship_power"] = ship == null ? 0 : GameCode.The<IShipMeasure>().Power(player);
        analyticsProps["skirmish_rating"] = player.skirmishRating;
        analyticsProps["cohort_day"] = UserProfile.GetCohortDay();
        analyticsProps["creation_date"] = Utils.GetDate(player.creationTime).ToString("yyyy-MM-dd");
        analyticsProps["session_num"] = player.sessionsNum;
        analyticsProps["game_language"] = Settings.Instance.Language.ToString();
        analyticsProps["device_language"] = Device.Current.Language;
        analyticsProps["abtest_group"] = player.abTestGroupName;
        analyticsProps["install_referer"] = UserProfile.InstallReferer;
        analyticsProps["install_store"] = GetInstallStore();
    }
}
