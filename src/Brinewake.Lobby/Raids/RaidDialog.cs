/*
 * Runs the raid screen on top of the raid manager held by the user profile, which owns the real
 * state of the raid. Init binds the event and fills the map, the ship cards and the reward panel;
 * Activate then starts the countdown and tells from the last battle type whether the player has
 * just come out of a raid battle. In that case it shows the loss window or claims the reward for a
 * cleared raid. StartBattle prepares the manager and asks the server for the next fight. Ship
 * cards must be refreshed before UpdateButtons, which reads them.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>The screen of a raid: the convoy's route, the player's ships in their order of battle, and the next enemy.</summary>
public sealed partial class RaidDialog : AmuletHangingDialog
{
    const string Taken = "raid_block_reason_endend", Over = "raid_block_reason_over", NoShips = "raid_block_reason_no_ships",
        NothingToRepair = "raid_nothing_to_repair";
    /// <summary>Seconds for which a clicked enemy is shown instead of the next one.</summary>
    const float LookSeconds = 6;

    /// <summary>
    /// Static and kept per world, so the wish outlives this dialog and can be read by the next one
    /// that opens.
    /// </summary>
    static readonly PerWorld<Wish> wish = new();

    LobbyLogic lobbyLogic = null!;
    Routine? looking;
    /// <summary>
    /// isLoseWindowShown limits the loss window to one showing per dialog. isPaid tells OnTimeOver
    /// that no reward will follow.
    /// </summary>
    bool isLoseWindowShown, isPaid;

    public required RaidMap progressMap;
    public required RaidShipCard enemyInfoCard;
    public required Text levelText, enemyNumber, enemyName;
    public required Widgets.Timer timer;
    public required Button startBattleButton, rewardButton;
    public required SceneObject startBattleLabel;
    public required LocalizationKey startButtonBlockReasonKey;
    public required Bar rewardFillBar;
    public required Text rewardProgressText;
    public required RaidClaimRewardPanel rewardDialog;
    public required SceneObject prepareDialog, raidLoseDialog, collectButton;
    /// <summary>Blocks all input while a request is under way.</summary>
    public required SceneObject simpleBlocker;

    /// <summary>Set while the player looks at the equipment of a ship for hire, so that the shop opens again when he comes back.</summary>
    public static bool IsMercenariesShopOpened { get => wish.Value.mercenaries; set => wish.Value.mercenaries = value; }

    public ShortEventsScheduleRecord EventRecord { get; private set; } = null!;
    static RaidDataManager Raid => UserProfile.RaidManager!;

    void Construct(LobbyLogic lobbyLogic) => this.lobbyLogic = lobbyLogic;

    protected override void OnCreated()
    {
        base.OnCreated();
        rewardDialog.onRewardClaimed += OnRewardClaimed;
        progressMap.onMarkerClick += OnEnemyMarkerClick;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The manager belongs to the profile, not to this dialog, so a handler left behind would
        // be called on a destroyed screen. The profile may have no manager by now, hence the null
        // check.
        UserProfile.RaidManager?.onMercenaryHired -= OnMercenaryHired;
    }

    public override void Init(object? obj, Action onInitComplete)
    {
        // The caller must pass the schedule record of the event; an object of another type fails
        // here.
        EventRecord = (ShortEventsScheduleRecord)obj!;
        RaidDataManager.Of(EventRecord).CollectShips();
        // Removing the handler first keeps a single subscription when Init runs again; otherwise
        // one hire would be handled twice.
        Raid.onMercenaryHired -= OnMercenaryHired;
        Raid.onMercenaryHired += OnMercenaryHired;
        CloseWindows();
        CreatePlayerShipCards();
        var (types, defeated) = (Raid.GetDataForProgressMap(), Raid.EnemiesDefeatedCount);
        progressMap.Init(types, Raid.GetEnemyShipsTemplates(), defeated);
        (rewardFillBar.Value, rewardProgressText.Value) = (defeated / (float)types.Count, $"{defeated} / {types.Count}");
        levelText.Show("raid_level", Raid.Level, EquipmentTemplateList.Instance.MaxRaidLevel);
        rewardDialog.Init(Raid);
        isPaid = Raid.IsRewardClaimed;
        ShowNextEnemy();
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        simpleBlocker.Active = false;
        timer.StartTimer(EventRecord.EndDate, Utils.FormatTimeForShortEvent, OnTimeOver);
        // All three conditions matter: the battle type alone would still say Raid after the reward
        // has been claimed.
        var comesFromRaid = UserProfile.currentBattleType == BattleType.Raid && Raid.IsStarted && !Raid.IsRewardClaimed;
        if (comesFromRaid && !Raid.HasAliveShips && !isLoseWindowShown) isLoseWindowShown = raidLoseDialog.Active = true;
        UpdateDecks();
        UpdateButtons();
        if (IsMercenariesShopOpened)
        {
            IsMercenariesShopOpened = false;
            OpenMercenariesShop();
        }
        // Only a won battle that cleared the raid goes on to claim the reward by itself. The
        // blocker raised below stays up until OnRewardClaimed or the next Activate lowers it.
        if (!comesFromRaid || !Raid.IsCleared || !UserProfile.isWinLastBattle) return;
        simpleBlocker.Active = true;
        rewardDialog.ClaimReward();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    // ---- closing

    public override void TryToDeactivate()
    {
        // With an inner window open, a request to close shuts only that window; the dialog itself
        // goes at the next request.
        if (!CloseWindows()) base.TryToDeactivate();
    }

    /// <returns>Whether a window was open.</returns>
    public bool CloseWindows()
    {
        var windows = new[] { prepareDialog, raidLoseDialog, rewardDialog.Object };
        // The open window has to be looked up before the loop below, which switches all three off.
        var open = Array.Find(windows, window => window.Active);
        foreach (var window in windows) window.Active = false;
        return open != null;
    }

    public void CloseWindow() => CloseWindows();

    /// <summary>The reward is not granted here but by the code that watches the event schedule.</summary>
    void OnTimeOver()
    {
        UpdateButtons();
        // Repairing and reordering are forbidden once the raid is over, and the cards evaluate
        // that only in UpdateShipStats. UpdateButtons ran first here, but End follows at once.
        foreach (var card in shipCards) card.UpdateShipStats();
        // Otherwise a reward follows, which announces the end itself.
        if (isPaid || Raid.EnemiesDefeatedCount == 0) PopupFadeMessage?.Show("short_event_over_raid");
        End();
    }

    // ---- the next battle

    void UpdateButtons()
    {
        // Before the start the player needs a living ship and a raid that is not over; after it,
        // the claimed reward and the end of the raid decide.
        var canFight = Raid.IsStarted ? !Raid.IsRewardClaimed && !Raid.IsEnded : Raid.HasAliveShips && !Raid.IsOver;
        startBattleButton.Interactable = startBattleLabel.Active = canFight;
        // Cleared wins over the other endings. Null means that nothing has ended, and each button
        // then falls back on its own reason: no ships for the battle, nothing to repair for the
        // repair mode.
        var end = Raid.IsCleared ? Taken : Raid.IsRewardClaimed || Raid.IsOver ? Over : null;
        startButtonBlockReasonKey.SetTextId(canFight ? "" : end ?? NoShips);
        rewardButton.Interactable = !Raid.IsRewardClaimed;
        collectButton.Active = Raid.EnemiesDefeatedCount > 0;
        amuletButton.Interactable = !Raid.IsRewardClaimed && !Raid.IsEnded;
        // Taken from the visible repair buttons of the cards, so a card with outdated stats gives
        // a wrong answer here.
        repairModeButton.Interactable = shipCards.Exists(card => card.repairButton.Object.Active);
        repairModeButton.Why = end ?? NothingToRepair;
        mercenaryButton.UpdateState();
    }

    /// <summary>Before the first battle the player is warned that he can no longer change his equipment.</summary>
    public void TryStartBattle()
    {
        if (Raid.IsStarted) StartBattle();
        else prepareDialog.Active = true;
    }

    public void StartBattle()
    {
        // The button is switched off two lines below, so a second click while the request is under
        // way ends here.
        if (Raid.IsOver || !startBattleButton.Interactable) return;
        lobbyLogic.Block();
        startBattleButton.Interactable = false;
        Raid.UpdateNextPlayerShip();
        // Sent for the first battle only; later battles find the raid already started.
        if (!Raid.IsStarted)
            AnalyticsUtils.SendEvent("raid_start",
                new Dictionary<string, object> { ["raid_id"] = Raid.Level, ["level"] = UserProfile.Instance.level });
        // Otherwise the raid would take this for the end of its last battle.
        UserProfile.currentBattleType = BattleType.Fake;
        Raid.PrepareForNextBattle();
        // Activate recognises the return from a raid battle by this value, so it has to be set
        // again before the battle begins.
        UserProfile.currentBattleType = BattleType.Raid;
        LobbyUI.SetLastDialog(Dialog.Raid, EventRecord);
        ServerConnection.RaidStart(lobbyLogic.StartRaidBattle);
    }

    // ---- the convoy

    void OnEnemyMarkerClick(int index)
    {
        ShowEnemy(index);
        looking?.Stop();
        // The previous wait was stopped above, so the six seconds count from the latest click and
        // an older wait cannot cut the look short.
        looking = Run(LookBack());
    }

    IEnumerator<Wait> LookBack()
    {
        yield return Wait.Seconds(LookSeconds);
        ShowNextEnemy();
    }

    /// <summary>
    /// The count of defeated enemies is also the index of the next one. After the last victory it
    /// would point past the end: with 10 of 10 defeated, index 9 is shown.
    /// </summary>
    void ShowNextEnemy() => ShowEnemy(Math.Min(Raid.EnemiesDefeatedCount, Raid.EnemiesTotalCount - 1));

    void ShowEnemy(int index)
    {
        enemyInfoCard.Init(Raid.GenerateEnemyRaidData(index));
        enemyNumber.Show("raid_enemy_number", index + 1, Raid.EnemiesTotalCount);
        enemyName.Value = Raid.GetEnemyName(index);
    }

    // ---- the reward

    public void OpenRewardPanel()
    {
        CloseWindows();
        rewardDialog.Object.Active = true;
    }

    void OnRewardClaimed(Reward reward)
    {
        // Set before the dialog checks whether it still exists, as are the amulets and the reward
        // window, because none of them needs the objects of this screen.
        isPaid = true;
        Raid.MoveAllEquippedAmuletsToStorage();
        if (reward.ThereAreRewards())
            DialogController.OpenReward(reward, viewType: Raid.IsCleared ? AdditionalViewType.Raid : AdditionalViewType.None);
        if (!this.Exists()) return;
        simpleBlocker.Active = false;
        // The cards hide their repair buttons first, so that UpdateButtons finds none to offer.
        foreach (var card in shipCards) card.UpdateShipStats();
        UpdateButtons();
    }

    sealed class Wish
    {
        public bool mercenaries;
    }
}
