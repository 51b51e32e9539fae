namespace Brinewake.Lobby.Login;

/// <summary>
/// Starts adverts and partners beside the login. They may hold up the game or not answer, so a watchdog runs meanwhile and nobody waits for long.
/// </summary>
public sealed class ServicesStarter(UMPBridge consentBridge, AnrSupervisor anrSupervisor, IRoutineRunner routineRunner, AdsService adsService,
    TapjoyService tapjoyService)
{
    const float LongestWait = 10, Pause = 0.6f;

    /// <summary>Asked once in a run.</summary>
    public bool IsPermissionKnown => consentBridge.IsAnswered;

    public IEnumerator<Wait> AskPermission()
    {
        var (world, since) = (World.Current, World.Current.RealTime);
        consentBridge.GetConsent((isGiven, message) => world.Log.Info($"GetConsentResult = {isGiven}; Message - {message}"),
            isAllowed => world.Log.Info($"CanRequestAds = {isAllowed}"));
        yield return Wait.Until(() => IsPermissionKnown || world.RealTime - since >= LongestWait);
    }

    /// <summary>Needs the game's parameters. The lobby may open before it is done.</summary>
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
