/*
 * Leads from the loading screen to the intro or the lobby. LoadingProcess is the main thread of
 * control: it settles consent, permissions and settings, starts StartConnection beside itself, and
 * then waits for the flags which that login raises. Both coroutines move the same loading bar. A
 * failed answer from the server or a failed scene load ends in OfferRestart.
 */
namespace Brinewake.Lobby.Login;

/// <summary>Controls the start of the game, from the loading screen to the first scene. Every restart of the client comes back here.</summary>
public sealed partial class ConnectionLogic : Component
{
    ModalWindow modalWindow = null!;
    IAudioService audioService = null!;
    ISelectProfileListener? rebindAccountWindow;
    ServicesStarter? services;
    /// <summary>
    /// Real time at which measuring began, and the time of the last loading event;
    /// SendAppLoadingEvent needs both.
    /// </summary>
    double startedAt, lastTimeCheck;

    public required LoadingScreen loadingScreen;
    public required LoadingBar loadingBar;
    public required GDPRWindow gdprWindow;

    void Construct(ModalWindow modalWindow, IAudioService audioService, ServicesStarter? services, ISelectProfileListener? rebindAccountWindow) =>
        (this.modalWindow, this.audioService, this.services, this.rebindAccountWindow) = (modalWindow, audioService, services, rebindAccountWindow);

    protected override void OnCreated()
    {
        Settings.Instance.ApplyAll();
        OnlineServer.SetNeedAuth();
        // The connection can outlive this component, so OnDestroyed has to remove the handler.
        // Otherwise each return to this screen would leave one more behind.
        ServerConnection.Instance.AnswerFailed += OfferRestart;
    }

    protected override void OnDestroyed()
    {
        if (ServerConnection.DoesInstanceExist()) ServerConnection.Instance.AnswerFailed -= OfferRestart;
        World.Display.IsLoading = false;
    }

    protected override void OnStarted()
    {
        Run(LoadingProcess());
        audioService.StopAll();
    }

    IEnumerator<Wait> LoadingProcess()
    {
        loadingScreen.EnableLoadingAnimation();
        loadingBar.SetValue(0, "loading_progress_loading", lerping: false);
        yield return Wait.Frame;
        loadingBar.SetValue(35, "loading_progress_gdpr");
        // The question is skipped if no data could leave the machine anyway.
        if (gdprWindow.WasShown || !Outside.Current.IsThere) gdprWindow.IsComplete = true;
        else gdprWindow.Show(null);
        // Passes at once if the question was skipped, as IsComplete was set above.
        yield return Wait.Until(() => gdprWindow.IsComplete);
        if (services is { IsPermissionKnown: false })
        {
            loadingBar.SetValue(40, "loading_progress_device_permissions");
            yield return Run(services.AskPermission());
        }
        AnalyticsUtils.Instance.Init();
        if (gdprWindow.Shown) AnalyticsUtils.SendEvent("gdpr_accept");
        if (UserProfile.InstallReferer.Length == 0) UserProfile.InstallReferer = "error";
        // Measuring starts only here, so the time the player spends on the questions is not
        // counted as loading.
        startedAt = lastTimeCheck = World.RealTime;
        SendAppLoadingEvent("gdpr_accepted");
        ApplySettings();
        // Stays true until OnDestroyed, so it also covers the loading of the next scene.
        World.Display.IsLoading = true;
        yield return Wait.Frame;
        // Not awaited, so the login runs in parallel with the steps below.
        Run(StartConnection());
        yield return Wait.Frame;
        loadingBar.SetValue(70, "loading_progress_server_connect");
        // Needs no time limit of its own, since StartConnection already watches each of its
        // requests. The profile is requested after isConnected is set, so its wait has one.
        yield return Wait.Until(() => isConnected);
        loadingBar.SetValue(90, "loading_progress_load_profile");
        yield return Run(WaitAndShowInternetCheck(() => profileIsLoaded));
        RequestEssentialData();
        yield return Wait.Until(() => essentialDataLoaded);
        SendAppLoadingEvent("profile_loaded");
        loadingBar.SetValue(95, "loading_progress_load_scene");
        yield return Wait.Frame;
        SendAppLoadingEvent("scene_loaded");
        loadingBar.SetValue(100, "loading_progress_start_scene", lerping: false);
        yield return Wait.Frame;
        OpenStartScene();
    }

    void ApplySettings()
    {
        loadingBar.SetValue(60, "loading_progress_set_settings");
        Settings.Instance.ApplyAll();
        SendAppLoadingEvent("apply_settings");
    }

    /// <summary>
    /// Both indices must be 0. Without a profile the pattern does not match, and the lobby is
    /// chosen.
    /// </summary>
    static bool IsThisTutorialStart() => UserProfile.Instance is { tutorialSequenceIndex: 0, tutorialSequenceStepIndex: 0 };

    void OpenStartScene()
    {
        BenchmarkTest.Instance.RunWhenScreenOpens();
        World.Scenes.Load(GameStart.Scenes + (IsThisTutorialStart() ? "IntroScene" : "LobbyScene"), failed: fault =>
        {
            World.Log.Error("handleLobbyScene.Status: " + fault.Message, fault);
            OfferRestart();
        });
    }

    /// <summary>
    /// Sends the time since the start and since the previous event. With a start at 100 s, the last
    /// event at 102.5 and now 103, timestamp is 3000 and duration 500.
    /// </summary>
    void SendAppLoadingEvent(string phase)
    {
        AnalyticsUtils.SendEvent("app_loading", new Dictionary<string, object>
        {
            ["phase"] = phase,
            ["timestamp"] = Milliseconds(World.RealTime - startedAt),
            ["duration"] = Milliseconds(World.RealTime - lastTimeCheck),
        });
        lastTimeCheck = World.RealTime;
    }

    /// <summary>
    /// Cuts off fractions: 1.2345 seconds become 1234.
    /// </summary>
    static long Milliseconds(double seconds) => (long)(seconds * 1000);
}
