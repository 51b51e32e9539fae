/*
 * Connects the running battle to its screens: battle events, focus changes and the back button
 * come in, and curtains, HUD, pause menu and results respond. OnAwake enables the chosen curtain
 * and calls Reinit, which subscribes to the battle events and resets the HUD; a sequence calls
 * Reinit again for each battle in the same scene. FadeOut then activates the HUD,
 * HidePrepareBattlePanel fades it in, and the end event leads through ShowBattleEndScreen to the
 * results. Pausing goes through PauseGame, and needPauseGame carries a pause request over the time
 * the loading curtain is visible.
 */
namespace Brinewake.Lobby.BattleScreen;

/// <summary>
/// The interface over the battle: the curtain, the introduction, the health bars, the pause menu and the results. It affects the battle only by
/// surrender and game speed.
/// </summary>
public sealed partial class BattleUI : AbstractBattleUI
{
    /// <summary>
    /// The cast throws if the current instance is another kind of AbstractBattleUI.
    /// </summary>
    public static new BattleUI Instance => (BattleUI)AbstractBattleUI.Instance;

    const float HudFadeSeconds = 0.3f, HintSeconds = 7;

    public required Group blackScreen;
    public required DoubleProgressBar myHealthBar, myCrewHealthBar, enemyHealthBar, enemyCrewHealthBar;
    public required AbilitiesContainer playerCaptainAbilityContainer, enemyCaptainAbilityContainer;
    public required Image playerPortrait, enemyPortrait;
    public required Text playerNameText, enemyNameText, playerRating, enemyRating, playerLevel, enemyLevel;
    public required SceneObject playerRatingPanel, enemyRatingPanel, enemyHull, enemyWalls;
    public required BattleSettingsDialog battleSettingsDialog;
    public required Button pauseButton;
    public required SceneObject battleHUD, ui3dContainer, distancePanel;
    public required Group battleHUDCanvasGroup, autoBattleHint;
    public float captainSpeechBubbleShowTime = 2;
    public required SpeechBubble playerCaptainSpeechBubble, enemyCaptainSpeechBubble;
    public BattleUIDebugInfoPanel? playerDebugInfo, enemyDebugInfo;
    public required BattleStartPanel battleStartPanel;
    public required BattleEndPanel battleEndPanel;
    public required ModalWindow question;
    public required SequenceFightResultPanel playerSequenceFightPanel, enemySequenceFightPanel;
    public required LoadingCurtain loadingCurtain, simpleCurtain;
    public CurtainType curtainType;

    /// <summary>
    /// Set when focus is lost under loadingCurtain; OnFadeOut turns it into a pause, and regained
    /// focus cancels it.
    /// </summary>
    bool needPauseGame;
    DialogController? dialogController;
    IStorySystem? storySystem;
    OffersController? offersController;
    BlurService? blurService;
    QuickRewardHandler? quickRewardHandler;
    IAudioService? audioPlayer;

    /// <summary>
    /// Any service may be null, and its users check for that: without a dialogController, for
    /// example, the results appear in battleEndPanel instead of a dialog.
    /// </summary>
    void Construct(DialogController? dialogController, IStorySystem? storySystem, OffersController? offersController, BlurService? blurService,
        QuickRewardHandler? quickRewardHandler, IAudioService? audioPlayer) =>
        (this.dialogController, this.storySystem, this.offersController, this.blurService, this.quickRewardHandler, this.audioPlayer) =
        (dialogController, storySystem, offersController, blurService, quickRewardHandler, audioPlayer);

    /// <summary>Whether the curtain has been lifted for the first time.</summary>
    public bool IsScreenLoaded { get; private set; }
    /// <summary>Parent of the panels above the items of both decks.</summary>
    public override SceneObject UI3DContainer => ui3dContainer;

    protected override void OnAwake()
    {
        // ShowBattleDebriefing passes these rewards to the results, so leftovers from an earlier
        // battle must go first.
        UserProfile.additionalRewards = null;
        var (shown, other) = curtainType == CurtainType.Simple ? (simpleCurtain, loadingCurtain) : (loadingCurtain, simpleCurtain);
        other.Disable();
        shown.Enable();
        autoBattleHint.Object.Active = playerCaptainSpeechBubble.Object.Active = enemyCaptainSpeechBubble.Object.Active = false;
        World.Display.FocusChanged += OnFocus;
        Reinit();
        this.Listen(GlobalEvents.AndroidBackButtonPressed, OnBackButtonPressed);
        // Results wait while other dialogs are open. Each closing tries again, and ShowReward sets
        // the flag anew, so with two dialogs in the way the first closing changes nothing.
        this.Listen(GlobalEvents.DialogClosed, () => { if (isSubscribeForRewardShow) ShowReward(); });
        battleSettingsDialog.Init(OnContinueButtonClick, OnSurrenderButtonClick);
        if (TutorialController.DoesInstanceExist()) TutorialController.Instance.AddInvolvedObjects([new(distancePanel.Name, distancePanel)]);
    }

    protected override void Destroyed()
    {
        // FocusChanged would otherwise go on calling this destroyed component.
        World.Display.FocusChanged -= OnFocus;
        Listen(BattleEventManager.Unsubscribe);
    }

    /// <summary>Also starts each further battle of a sequence.</summary>
    public override void Reinit()
    {
        // Unsubscribing first keeps one handler per event; otherwise a second battle in the scene
        // could run ShowBattleEndScreen twice.
        Listen(BattleEventManager.Unsubscribe);
        Listen(BattleEventManager.Subscribe);
        battleHUDCanvasGroup.Alpha = 0;
        // The previous battle hid the button at its end, and a surrender also made it
        // unresponsive.
        pauseButton.Object.Active = pauseButton.Interactable = true;
        SetupSequenceFightPanels();
        playerCaptainAbilityContainer.Clear();
        enemyCaptainAbilityContainer.Clear();
    }

    /// <summary>
    /// Takes Subscribe or Unsubscribe as its argument, so both cover the same events and handlers.
    /// A further battle event needs only a line here.
    /// </summary>
    void Listen(Action<BattleEvents, Action<object?>> change)
    {
        change(BattleEvents.BattleStarted, BattleStarted);
        change(BattleEvents.BattleEnded, BattleEnded);
        change(BattleEvents.BattleEndDataReceived, ShowBattleEndScreen);
    }

    void SetupSequenceFightPanels()
    {
        ISequenceFightDataProvider? sequence = UserProfile.currentBattleType switch
        {
            BattleType.Armada => UserProfile.ArmadaManager,
            BattleType.Raid => UserProfile.RaidManager,
            _ => null,
        };
        playerSequenceFightPanel.Object.Active = enemySequenceFightPanel.Object.Active = sequence != null;
        // Only Armada and Raid have a sequence; in other battles both panels stay hidden and are
        // not filled.
        if (sequence == null) return;
        playerSequenceFightPanel.Init(sequence.GetPlayerShipsTemplates(), sequence.GetPlayerFightsResult(), sequence.GetPlayerActiveShipIndex());
        enemySequenceFightPanel.Init(sequence.GetEnemyShipsTemplates(), sequence.GetEnemyFightsResult(), sequence.GetEnemyActiveShipIndex());
    }

    // ---- curtain

    public LoadingCurtain GetCurtain() => curtainType == CurtainType.Simple ? simpleCurtain : loadingCurtain;
    /// <summary>
    /// Only chooses the curtain that later fades use; it neither shows nor hides one.
    /// </summary>
    public override void ChangeCurtain(CurtainType type) => curtainType = type;
    /// <summary>
    /// Looks at both curtains, since curtainType may have changed while the other one was still
    /// visible.
    /// </summary>
    public bool IsScreenBlockByFader() => loadingCurtain.IsVisible || simpleCurtain.IsVisible;
    public override void FadeIn(Action? callback) => GetCurtain().FadeIn(callback);
    public override void FadeOut(Action? callback) => GetCurtain().FadeOut(() => OnFadeOut(callback));
    public override void SetLoadngScreenValue(float value) => blackScreen.Alpha = value;

    void OnFadeOut(Action? callback)
    {
        // In a sequence, ShowBattleEndScreen switched the HUD off at the end of the battle before.
        battleHUD.Active = true;
        IsScreenLoaded = true;
        callback?.Invoke();
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        // The pause waits until here because PauseGame refuses while the curtain is visible.
        if (!needPauseGame) return;
        needPauseGame = false;
        PauseGame(true);
    }

    // ---- players

    public override void UpdatePortraits()
    {
        var parameters = UserProfile.battleParameters!;
        Show(parameters.playerProfile, playerNameText, playerPortrait, playerRating, playerRatingPanel);
        Show(parameters.enemyProfile, enemyNameText, enemyPortrait, enemyRating, enemyRatingPanel);
        if (UserProfile.currentBattleType == BattleType.Campaign) ProfileAvatarSettings.FixAvatarSizeForCampaign(enemyPortrait.Rect);
        playerLevel.Value = $"{BattleLogic.Instance.MyShip.OwnerLevel}";
        enemyLevel.Value = $"{BattleLogic.Instance.EnemyShip.OwnerLevel}";
        // A fort shows walls and any other enemy a hull, never both.
        enemyWalls.Active = BattleLogic.Instance.EnemyShip.IsFort;
        enemyHull.Active = !enemyWalls.Active;
    }

    static void Show(ProfileData profile, Text name, Image portrait, Text rating, SceneObject ratingPanel)
    {
        name.Value = profile.name;
        portrait.Sprite = ProfileAvatarSettings.GetAvatar(profile);
        // Other battles leave the rating text and panel as they are; a skirmish only switches the
        // panel on.
        if (UserProfile.currentBattleType != BattleType.Skirmish || UserProfile.lastSkirmishEnemyPredefined) return;
        rating.Value = NumbersExtension.FormatNumber(profile.skirmishRating);
        ratingPanel.Active = true;
    }

    public override void TryToShowHint()
    {
        // The counter rises here only when the hint is shown: with a limit of 3, counts 0 to 2
        // show it and 3 does not.
        if (UserProfile.GetTotalFightsCount() >= GameParameters.autoBattleHintShowCount) return;
        autoBattleHint.Object.Active = true;
        Run(HideHint());
        UserProfile.IncreaseTotalFightsCounter();
    }

    IEnumerator<Wait> HideHint()
    {
        yield return Wait.Seconds(HintSeconds);
        yield return Tween(1, 0, HudFadeSeconds, alpha => autoBattleHint.Alpha = alpha);
        autoBattleHint.Object.Active = false;
    }

    public override void ShowPrepareBattlePanel(ProfileData playerData, ProfileData enemyData) => battleStartPanel.SetupPanel(playerData, enemyData);

    public override void HidePrepareBattlePanel()
    {
        battleStartPanel.HidePanel();
        // Fades from the current alpha, which is 0 after Reinit.
        Tween(battleHUDCanvasGroup.Alpha, 1, HudFadeSeconds, alpha => battleHUDCanvasGroup.Alpha = alpha);
    }

    // ---- the fight

    public override void SetMyHeath(float value, float numbers) => UpdateHealthBar(myHealthBar, value, numbers);
    public override void SetEnemyHeath(float value, float numbers) => UpdateHealthBar(enemyHealthBar, value, numbers);
    public override void SetMyCrewHeath(float value, int left, int all) => UpdateCrewBar(myCrewHealthBar, value, left, all);
    public override void SetEnemyCrewHeath(float value, int left, int all) => UpdateCrewBar(enemyCrewHealthBar, value, left, all);

    static void UpdateCrewBar(DoubleProgressBar bar, float value, int left, int all)
    {
        bar.SetNormalizedProgress(value);
        bar.SetValue(left, all);
    }

    public void UpdateHealthBar(DoubleProgressBar bar, float value, float numbers)
    {
        bar.SetNormalizedProgress(value);
        bar.SetValue(numbers);
    }

    public override AbilitiesContainer GetAbilityContainer(bool isPlayer) => isPlayer ? playerCaptainAbilityContainer : enemyCaptainAbilityContainer;

    public override void ShowCaptainMessage(string messageId, bool isPLayer, SceneObject captain) =>
        (isPLayer ? playerCaptainSpeechBubble : enemyCaptainSpeechBubble).Say(messageId, captain, captainSpeechBubbleShowTime);

    public void ShowDebugInfo(string marker, string info, bool player) => (player ? playerDebugInfo : enemyDebugInfo)?.AddInfo(marker, info);
    public void RemoveDebugInfo(string marker, bool player) => (player ? playerDebugInfo : enemyDebugInfo)?.RemoveInfo(marker);
    public void ShowBattleHUD(bool value) => battleHUD.Active = value;

    // ---- pause

    public void PauseGame(bool value)
    {
        // Ignores requests under the chosen curtain and those that match the present state, so the
        // blur and SetPaused change only together with the menu.
        if (GetCurtain().IsVisible || value == battleSettingsDialog.IsActive) return;
        if (value) blurService?.ShowObject(battleSettingsDialog.Object, null, false, true, BlurSettings.Battle);
        battleSettingsDialog.SetActive(value);
        if (!value) blurService?.HideObject(battleSettingsDialog.Object, true);
        BattleLogic.Instance.SetPaused(value);
    }

    public void OnPauseClick() => PauseGame(true);
    public void OnContinueButtonClick() => PauseGame(false);

    public void OnSurrenderButtonClick()
    {
        if (!UserProfile.IsTutorialBattlesPassed()) return;
        BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        // Stays disabled until the next Reinit.
        pauseButton.Interactable = false;
        // Closing the menu also resumes the battle logic.
        PauseGame(false);
    }

    public void OnBackButtonPressed()
    {
        // An open question takes the back button even under a curtain. Otherwise it works only
        // while the pause button is in use, which BattleEnded puts an end to.
        if (!question.IsOpened && (GetCurtain().IsVisible || !pauseButton.Object.InUse)) return;
        World.Ui.TellClick(works: true);
        if (question.IsOpened) question.OnBack();
        else PauseGame(!battleSettingsDialog.IsActive);
    }

    /// <summary>
    /// FocusChanged reports only changes, so a focus lost before the start is checked here.
    /// </summary>
    void BattleStarted(object? args) => OnFocus(Device.Current.HasFocus);

    /// <summary>Pauses the battle when another window gets the focus.</summary>
    public void OnFocus(bool hasFocus)
    {
        if (hasFocus)
        {
            // Cancels a waiting pause but leaves an open menu open; the player has to continue.
            needPauseGame = false;
            return;
        }
        // Nothing is paused after the end, nor while a blur is already active, as it is with the
        // pause menu open.
        if (BattleLogic.Instance.IsBattleEnded || blurService is { IsActive: true }) return;
        // The request is kept for OnFadeOut, for example when the player switches windows during
        // loading.
        if (loadingCurtain.IsVisible) needPauseGame = true;
        else PauseGame(true);
    }
}
