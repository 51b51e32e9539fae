namespace Brinewake.Lobby.IdleIncome;

/// <summary>Reports to the rules service when the player leaves, and requests his idle income when he returns.</summary>
public sealed class AFKIncomeController : HomeInformationProvider
{
    readonly IRoutineRunner routines;
    Reward? reward;
    /// <summary>The time in seconds for which it was earned.</summary>
    long afkTime;
    /// <summary>
    /// Server time at which the player left; 0 while he is here. Unlike the device's clock, the server clock stops while the computer sleeps.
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
        // The profile loaded next already contains it.
        GlobalEventManager.Subscribe(GlobalEvents.ProfileDeleted, () => reward = null);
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
        // If the computer wakes at the same moment, the absence must not be reported twice.
        (afkTimerStart, seenAt) = (0, DeviceTime);
        routines.StartRoutine(GameParameters.afkRestartGame && away > GameParameters.afkRewardMinTime ? LogInAgain() : FetchReward());
    }

    /// <summary>
    /// When the computer falls asleep, the player does not leave the game first. The idle income then starts at the last known server time.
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

    /// <summary>
    /// After the computer has slept, the game's clock is wrong and a new day may have begun, so the player logs in again. A running battle is
    /// finished first.
    /// </summary>
    IEnumerator<Wait> LogInAgain()
    {
        yield return Wait.Until(() => !isAwaitingResponse && LobbyUI.DoesInstanceExist() && !LobbyUI.Instance.ScreenChanging);
        ServerConnection.Instance.SilentRestartGame();
        yield return Wait.Until(() => UserProfile.Instance == null);
        routines.StartRoutine(FetchReward());
    }

    /// <summary>Also called after an absence too short for a reward, to end it.</summary>
    IEnumerator<Wait> FetchReward()
    {
        yield return Wait.Until(() => ServerConnection.Instance.IsConnected && UserProfile.Instance != null);
        ServerConnection.GetAFKReward((seconds, earned) =>
        {
            Keep(seconds, earned);
            ShowNow();
        });
    }

    void Keep(long seconds, Reward? earned)
    {
        if (earned != null) (afkTime, reward) = (seconds, earned);
    }

    /// <summary>For developers: collects the income without waiting.</summary>
    public void CheatsCheckIncome() => ServerConnection.GetAFKReward((seconds, earned) =>
    {
        Keep(seconds, earned);
        if (HasInfoToShow()) ShowInfo();
    });

    // ---- the dialog

    public override bool HasInfoToShow() => reward != null && BaseShownCheck();

    public override void ShowInfo()
    {
        Open(Dialog.AFKIncome, new AFKIncomeDialog.Settings(afkTime, reward!));
        // If the dialog could not be opened, the reward is kept for the next attempt.
        if (dialogController!.CurrentDialogName == Dialog.AFKIncome) reward = null;
    }

    protected override void OnDialogClose() { }
}
