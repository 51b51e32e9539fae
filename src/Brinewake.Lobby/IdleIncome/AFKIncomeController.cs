namespace Brinewake.Lobby.IdleIncome;

/// <summary>Tells the rules service when the player leaves and asks it, when he is back, what the harbour has earned meanwhile.</summary>
public sealed class AFKIncomeController : HomeInformationProvider
{
    readonly IRoutineRunner routines;
    Reward? reward;
    /// <summary>For how many seconds it was earned.</summary>
    long afkTime;
    /// <summary>
    /// Server time when the player left; 0 while he is here. The server's clock stands still while the computer sleeps, the device's goes on.
    /// </summary>
    long afkTimerStart;
    DateTimeOffset leftAt, seenAt;
    bool isAwaitingResponse;

    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool BlockController => false;
    public override IReadOnlyList<GlobalEvents> WakingEvents =>
        [GlobalEvents.DialogClosed, GlobalEvents.ScreenFadeOut, GlobalEvents.OnTutorialHintShown];
    static DateTimeOffset DeviceTime => Utils.DeviceClock.GetUtcNow();

    public AFKIncomeController(InformationController informationController, IRoutineRunner routines) : base(informationController)
    {
        this.routines = routines;
        seenAt = DeviceTime;
        World.Current.Display.FocusChanged += OnFocusChanged;
        routines.StartRoutine(FetchReward());
        routines.StartRoutine(WatchForSleep());
    }

    // ---- leaving and coming back

    void OnFocusChanged(bool isHere)
    {
        if (UserProfile.Instance == null) return;
        if (isHere) Return();
        else Leave();
    }

    void Leave()
    {
        if (!UserProfile.IsPredefinedEnemiesCompleted()) return;
        isAwaitingResponse = true;
        ServerConnection.StartAFK(() => isAwaitingResponse = false);
        (afkTimerStart, leftAt) = (Utils.GetCurrentTime(), DeviceTime);
    }

    void Return()
    {
        var away = afkTimerStart == 0 ? 0 : Math.Max(Utils.GetCurrentTime() - afkTimerStart, (long)(DeviceTime - leftAt).TotalSeconds);
        // A sleep that ends with his return is not told twice.
        (afkTimerStart, seenAt) = (0, DeviceTime);
        routines.StartRoutine(GameParameters.afkRestartGame && away > GameParameters.afkRewardMinTime ? LogInAgain() : FetchReward());
    }

    /// <summary>
    /// Nobody leaves the game before his computer falls asleep. What the harbour earns begins at the last moment that the server's clock knows.
    /// </summary>
    IEnumerator<Wait> WatchForSleep()
    {
        while (true)
        {
            var hasSlept = (DeviceTime - seenAt).TotalSeconds > GameParameters.afkRewardMinTime;
            seenAt = DeviceTime;
            if (hasSlept && UserProfile.Instance != null && afkTimerStart == 0)
            {
                Leave();
                routines.StartRoutine(LogInAgain());
                afkTimerStart = 0;
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>The day may have changed, and the clock is wrong after a sleep. A battle is fought to its end first.</summary>
    IEnumerator<Wait> LogInAgain()
    {
        yield return Wait.Until(() => !isAwaitingResponse && LobbyUI.DoesInstanceExist() && !LobbyUI.Instance.ScreenChanging);
        ServerConnection.Instance.SilentRestartGame();
        yield return Wait.Until(() => UserProfile.Instance == null);
        routines.StartRoutine(FetchReward());
    }

    /// <summary>Also ends a time away that was too short to earn anything.</summary>
    IEnumerator<Wait> FetchReward()
    {
        yield return Wait.Until(() => ServerConnection.Instance.IsConnected && UserProfile.Instance != null);
        ServerConnection.GetAFKReward(Keep);
    }

    void Keep(long seconds, Reward? earned)
    {
        if (earned != null) (afkTime, reward) = (seconds, earned);
    }

    /// <summary>For those who make the game: the dues without a night away.</summary>
    public void CheatsCheckIncome() => ServerConnection.GetAFKReward((seconds, earned) =>
    {
        Keep(seconds, earned);
        if (HasInfoToShow()) ShowInfo();
    });

    // ---- showing

    public override bool HasInfoToShow() => reward != null && BaseShownCheck();

    public override void ShowInfo()
    {
        Open(Dialog.AFKIncome, new AFKIncomeDialog.Settings(afkTime, reward!));
        // A request that came at a bad moment is made again.
        if (dialogController!.CurrentDialogName == Dialog.AFKIncome) reward = null;
    }

    protected override void OnDialogClose() { }
}
