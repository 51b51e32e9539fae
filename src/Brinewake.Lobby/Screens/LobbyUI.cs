namespace Brinewake.Lobby.Screens;

/// <summary>
/// Switches between the lobby's screens and remembers the way back. The old screen stays visible until the next one is ready. See <see
/// cref="AbstractLobbyScreen"/> for how to add a screen.
/// </summary>
public sealed partial class LobbyUI : SingletonBehaviour<LobbyUI>
{
    /// <summary>Seconds to wait for a screen. After that it is treated as failed and the old one returns.</summary>
    const float LongestOpening = 30;
    /// <summary>The time until the curtain has gone from most of the screen.</summary>
    const float CurtainSeconds = 0.3f;

    static readonly PerWorld<Remembered> remembered = new();

    /// <summary>The way back, with the current screen on top.</summary>
    readonly Stack<LobbyScreen> opennedScreens = [];
    ModalWindow modalWindow = null!;
    SceneBackgroundManager sceneBackgroundManager = null!;
    TopDataPanel topDataPanel = null!;
    LoadingCurtain loadingCurtain = null!;
    PopupFadeMessage? popupFadeMessage;
    IAudioService? audioPlayer;
    QuickRewardHandler? quickRewardHandler;
    RewardResourcesUI? rewardResources;
    SalesController? salesController;
    AbstractLobbyScreen? currentScreenObject, screenToDestroy;
    LobbyScreen delayedScreen;
    /// <summary>How the delayed screen was asked for: forwards, back or in place of the current one.</summary>
    Action delayedSwitch = () => { };
    Routine? giveUp;
    bool isLastDialogOpenDelayed, isIgnoreResourceAnimationFlag;

    public required SceneObject screenContainer;
    public required Group lobbyCanvas;

    /// <summary>The screen to show when the lobby is next opened.</summary>
    public static LobbyScreen lastScreen { get => UserProfile.lastScreen; set => UserProfile.lastScreen = value; }

    public DialogController DialogController { get; private set; } = null!;
    /// <summary>Already the new screen while the old one decides whether it can be left.</summary>
    public LobbyScreen CurrentScreen { get; private set; }
    public bool ScreenChanging { get; private set; }
    public bool AreRewardsFlying => rewardResources is { InProgress: true };
    /// <summary>Whether the player is being asked if he wants to quit.</summary>
    public bool AplicationCloseRequested { get; private set; }
    public SceneObject LobbyCanvas => lobbyCanvas.Object;
    /// <summary>Clear its Interactable to block the lobby for a moment.</summary>
    public Group CanvasGroup => lobbyCanvas;

    void Construct(DialogController dialogController, ModalWindow modalWindow, SceneBackgroundManager sceneBackgroundManager,
        TopDataPanel topDataPanel, LoadingCurtain loadingCurtain, PopupFadeMessage? popupFadeMessage, IAudioService? audioPlayer,
        QuickRewardHandler? quickRewardHandler, RewardResourcesUI? rewardResources, SalesController? salesController)
    {
        (DialogController, this.modalWindow, this.sceneBackgroundManager, this.topDataPanel, this.loadingCurtain) =
            (dialogController, modalWindow, sceneBackgroundManager, topDataPanel, loadingCurtain);
        (this.popupFadeMessage, this.audioPlayer, this.quickRewardHandler, this.rewardResources, this.salesController) =
            (popupFadeMessage, audioPlayer, quickRewardHandler, rewardResources, salesController);
    }

    public static void SetLastScreen(LobbyScreen screen) => lastScreen = screen;

    /// <summary>Lets the next lobby open with another screen. The way back from it leads to the one that would have opened instead.</summary>
    public static void SetDetour(LobbyScreen screen)
    {
        if (lastScreen != screen) (remembered.Value.afterDetour, lastScreen) = (lastScreen, screen);
    }

    /// <summary>Sets a dialog to open as soon as the home screen is shown.</summary>
    /// <param name="end">From this moment on it does not open any more.</param>
    public static void SetLastDialog(Dialog dialog, object? dialogData, DateTime? end = null) =>
        (remembered.Value.lastDialog, remembered.Value.lastDialogData, remembered.Value.lastDialogEnd) = (dialog, dialogData, end);

    protected override void OnStarted()
    {
        topDataPanel.Enable(true);
        this.Listen(LobbyEvents.ScreenLoadFinished, OnScreenLoadFinished);
        this.Listen(LobbyEvents.ExperienceAnimationEnd, OnExperienceAnimationEnd);
        this.Listen(GlobalEvents.OnTutorialBlockReleased, OnTutorialBlockReleased);
        this.Listen(GlobalEvents.DialogOpened, OnDialogOpened);
        this.Listen(GlobalEvents.DialogClosed, OnDialogClosed);
        if (lastScreen == LobbyScreen.None) lastScreen = LobbyScreen.Home;
        else if (lastScreen != LobbyScreen.Home)
        {
            opennedScreens.Push(LobbyScreen.Home);
            if (remembered.Value.afterDetour is var next and not (LobbyScreen.None or LobbyScreen.Home)) opennedScreens.Push(next);
        }
        remembered.Value.afterDetour = LobbyScreen.None;
        ScreenChanging = true;
        Run(OpenFirstScreen());
        Run(AnnounceCalm());
    }

    IEnumerator<Wait> OpenFirstScreen()
    {
        yield return Wait.Until(() => sceneBackgroundManager.AllScenesLoaded);
        // Other screens go on with the music of the last one, but after a battle there is none.
        if (lastScreen is not (LobbyScreen.Home or LobbyScreen.Campaign)) audioPlayer?.PlayLobbyMusic();
        if (SelectScreen(lastScreen) || delayedScreen != LobbyScreen.None) yield break;
        opennedScreens.Clear();
        SelectScreen(LobbyScreen.Home);
    }

    // ---- switching screens

    /// <param name="callback">Called when the switch has begun, not when it has ended.</param>
    /// <returns>False if the switch is refused or must wait for the tutorial.</returns>
    public bool SelectScreen(LobbyScreen screen, Action? callback = null)
    {
        if (screen == CurrentScreen || delayedScreen != LobbyScreen.None || CurrentScreen != LobbyScreen.None && ScreenChanging
            || DialogController.DialogChanging || DialogController.DialogClosing)
            return false;
        if (screen != LobbyScreen.None && !ResourcesManager.ScreensFactory.Has(screen))
        {
            popupFadeMessage?.Show("home_button_restrictions_coming_soon");
            return false;
        }
        if (TutorialBlock.IsBlocked)
        {
            (delayedScreen, delayedSwitch) = (screen, () => SelectScreen(screen, callback));
            return false;
        }
        var from = CurrentScreen;
        CurrentScreen = lastScreen = screen;
        if (from == LobbyScreen.None)
        {
            ScreenChanging = true;
            opennedScreens.Push(screen);
            LoadScreen();
            return true;
        }
        if (!currentScreenObject!.RequestDeactivation())
        {
            CurrentScreen = lastScreen = from;
            return false;
        }
        opennedScreens.Push(screen);
        UserProfile.SendScreenChangeEvent(screen, from);
        ScreenChanging = true;
        SwitchScreens(from);
        callback?.Invoke();
        return true;
    }

    void OnTutorialBlockReleased()
    {
        if (delayedScreen == LobbyScreen.None) return;
        delayedScreen = LobbyScreen.None;
        delayedSwitch();
    }

    void SwitchScreens(LobbyScreen from)
    {
        modalWindow.Decline();
        currentScreenObject!.HandleDeactivation();
        if (CurrentScreen != LobbyScreen.None) LoadScreen(from);
        else FadeOut();
    }

    void LoadScreen(LobbyScreen from = LobbyScreen.None)
    {
        screenToDestroy = currentScreenObject;
        ResourcesManager.ScreensFactory.GetScreenAsync(CurrentScreen, OnScreenLoad, () => OnScreenFailed(from));
        giveUp?.Stop();
        giveUp = Run(GiveUp(from));
    }

    IEnumerator<Wait> GiveUp(LobbyScreen from)
    {
        yield return Wait.RealSeconds(LongestOpening);
        if (ScreenChanging && from != LobbyScreen.None) OnScreenFailed(from);
    }

    void OnScreenLoad(Template<AbstractLobbyScreen> template)
    {
        if (!this.Exists()) return;
        var opened = currentScreenObject = template.Copy(screenContainer);
        opened.Hide();
        opened.CopyTutorialObjectsToContainer();
        opened.Init(() => OnScreenInitComplete(opened), false);
    }

    /// <summary>Returns to the old screen.</summary>
    void OnScreenFailed(LobbyScreen from)
    {
        if (!this.Exists()) return;
        World.Log.Error($"The screen {CurrentScreen} cannot be opened");
        opennedScreens.TryPop(out _);
        if (currentScreenObject != screenToDestroy) currentScreenObject?.Destroy();
        currentScreenObject = screenToDestroy;
        (CurrentScreen, screenToDestroy) = (from, null);
        if (from == LobbyScreen.None)
        {
            if (lastScreen != LobbyScreen.Home) SelectScreen(LobbyScreen.Home);
            return;
        }
        (lastScreen, ScreenChanging) = (from, false);
        currentScreenObject!.Activate();
    }

    void OnScreenInitComplete(AbstractLobbyScreen opened)
    {
        if (!this.Exists() || opened != currentScreenObject || !ScreenChanging) return;
        giveUp?.Stop();
        screenToDestroy?.Destroy();
        screenToDestroy = null;
        // Dialogs of the home screen return with it.
        if (CurrentScreen != LobbyScreen.Home) DialogController.HideCurrentDialog();
        LobbyEventManager.SendEvent(LobbyEvents.ScreenLoadFinished);
        currentScreenObject!.Activate();
        foreach (var arrival in opened.Object.FindAll<Arrival>()) arrival.Delay = loadingCurtain.IsVisible ? CurtainSeconds : 0;
        FadeOut();
        TryLoadLastDialog();
        CheckDelayedLevelUp();
        DialogController.OpenDialogFromStack();
    }

    void OnScreenLoadFinished()
    {
        UpdateBackButton();
        ScreenChanging = false;
        LobbyEventManager.SendEvent(LobbyEvents.ScreenChanged);
        CheckReward();
    }

    void FadeOut() => loadingCurtain.FadeOut(() => GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut));

    void CheckReward()
    {
        if (!UserProfile.DeferredRecourcesReward.IsEmpty) quickRewardHandler?.TryPlayAnimation(true, null);
    }

    // ---- going back

    /// <summary>Sets the back button for the current screen, unless an open dialog uses it.</summary>
    public void UpdateBackButton()
    {
        if (DialogController.CurrentDialog is { IsOpened: true, IsClosing: false, NoBackButton: false }) return;
        if (HasPreviousScreenToMoveOn() && currentScreenObject is { ShowBackButton: true }) topDataPanel.ActivateBackButton(null);
        else topDataPanel.DisableBackButton();
    }

    public bool HasPreviousScreenToMoveOn() => opennedScreens.Count > 1;
    public bool IsScreenInStack(LobbyScreen screen) => opennedScreens.Contains(screen);
    public AbstractLobbyScreen? GetCurrentScreen() => currentScreenObject;

    public void OpenPreviousScreen()
    {
        if (ScreenChanging || delayedScreen != LobbyScreen.None || opennedScreens.Count < 2 || opennedScreens.ElementAt(1) == LobbyScreen.None) return;
        var (current, previous) = (opennedScreens.Pop(), opennedScreens.Pop());
        if (SelectScreen(previous)) return;
        opennedScreens.Push(previous);
        opennedScreens.Push(current);
        if (delayedScreen != LobbyScreen.None) delayedSwitch = OpenPreviousScreen;
    }

    public void CloseCurrentAndOpen(LobbyScreen screen)
    {
        if (delayedScreen != LobbyScreen.None || !opennedScreens.TryPop(out var closed) || SelectScreen(screen)) return;
        opennedScreens.Push(closed);
        if (delayedScreen != LobbyScreen.None) delayedSwitch = () => CloseCurrentAndOpen(screen);
    }

    sealed class Remembered
    {
        public Dialog lastDialog;
        public object? lastDialogData;
        public DateTime? lastDialogEnd;
        public LobbyScreen afterDetour;
    }
}
