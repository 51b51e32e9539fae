namespace Brinewake.Lobby.Login;

/// <summary>
/// Starts advertisements and partner services during the login. They might block or never answer, so a watchdog is active and waiting times are
/// limited.
/// </summary>
public sealed class ServicesStarter(UMPBridge consentBridge, AnrSupervisor anrSupervisor, IRoutineRunner routineRunner, AdsService adsService,
    TapjoyService tapjoyService)
{
    const float LongestWait = 10, Pause = 0.6f;

    /// <summary>Whether consent has been requested in this run.</summary>
    public bool IsPermissionKnown => consentBridge.IsAnswered;

    public IEnumerator<Wait> AskPermission()
    {
        var (world, since) = (World.Current, World.Current.RealTime);
        consentBridge.GetConsent((isGiven, message) => world.Log.Info($"GetConsentResult = {isGiven}; Message - {message}"),
            isAllowed => world.Log.Info($"CanRequestAds = {isAllowed}"));
        yield return Wait.Until(() => IsPermissionKnown || world.RealTime - since >= LongestWait);
    }

    /// <summary>Needs the game parameters. The lobby may open before the services have started.</summary>
    public void Start()
    {
        anrSupervisor.SetTimeoutDurationAndCheckInterval(GameParameters.anrTimeoutCheckDuration, GameParameters.anrCheckInterval);
        anrSupervisor.SetActive(GameParameters.anrSupervisorEnabled);
        routineRunner.StartRoutine(InitializeServices());
    }

    IEnumerator<Wait> InitializeServices()
    {
        anrSupervisor.Start();
        adsService.Initialize();
        yield return Wait.RealSeconds(Pause);
        tapjoyService.Initialize();
        anrSupervisor.Stop();
    }
}
