/*
 * Shows how far the player has come in a season and lets him collect its rewards. Activate first
 * calls BuildSeason, which sets the template and creates the milestones, then UpdateDynamicData,
 * which needs both and writes the current progress into them. A click on a reward goes through
 * ClaimReward to the server and comes back in OnRewardClaimed, which refreshes the same view. The
 * info and offer windows lie over the road and are closed before the dialog itself.
 */
namespace Brinewake.Lobby.BattlePass;

/// <summary>The road of a season, with the premium rewards above and the free ones below.</summary>
public sealed partial class BattlePassDialog : WindowDialog
{
    const string TitlePrefix = "battle_pass_";
    const float RunSeconds = 0.5f;

    readonly List<BattlePassMilestone> milestones = [];
    WaitingScreen? waitingScreen;
    QuickRewardHandler? quickRewardHandler;
    BattlePassTemplate template = null!;
    /// <summary>The season and the player's level, which the amounts depend on.</summary>
    (string Season, int Level) shown;
    float updateTimer;
    /// <summary>Only until the player has seen his position, since he may collect rewards of former steps one after the other.</summary>
    bool isMarkerSought;

    public required LocalizationKey label, hint, infoSteps;
    public required Text smallProgressValue, currentMilestoneValue, nextMilestoneValue, timer;
    public required Bar smallProgressBarFill, bigProgressBarFill;
    public required Rect progressMarker;
    public required Scroll scrollView;
    public required SceneObject milestonesContainer, endlessRewardsHintPanel, infoDialog, ticketTick;
    public required Template<BattlePassMilestone> milestoneTemplate;

    static BattlePassData? Pass => UserProfile.Instance.battlePass;

    public override bool HidesTopPanel => bpOffer.Active;

    void Construct(WaitingScreen? waitingScreen, QuickRewardHandler? quickRewardHandler) =>
        (this.waitingScreen, this.quickRewardHandler) = (waitingScreen, quickRewardHandler);

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.BattlePassUnlocked, OnBattlePassPurchased);
        this.Listen(GlobalEvents.BattlePassTimerUpdate, OnBattlePassTimerUpdated);
    }

    // ---- the season

    public override void Init(object? obj, Action onInitComplete)
    {
        // Set directly, not through HideBattlePassOffer, so the top panel is not switched on here.
        infoDialog.Active = bpOffer.Active = false;
        isMarkerSought = true;
        base.Init(obj, onInitComplete);
    }

    void BuildSeason()
    {
        var current = (Pass?.id ?? "", UserProfile.Instance.level);
        // Milestones are kept while season and level are unchanged: reopening at level 12 builds
        // nothing, reaching level 13 rebuilds them all. Without a pass the old template and
        // milestones stay.
        if (Pass is not { } pass || current == shown) return;
        (shown, template, isMarkerSought) = (current, BattlePassTemplateList.Get(pass.id), true);
        // A new road fills from the start, and a start at zero also keeps UpdateBigProgressBar
        // from playing its sound.
        bigProgressBarFill.Value = 0;
        label.SetTextId(TitlePrefix + template.title);
        foreach (var milestone in milestones) milestone.Object.Destroy();
        milestones.Clear();
        for (var level = 0; level < template.milestones; level++)
        {
            var milestone = milestoneTemplate.Copy(milestonesContainer);
            milestone.Init(level, pass, ClaimReward);
            milestones.Add(milestone);
        }
        // Puts the panel behind the milestones just added, in the last place.
        endlessRewardsHintPanel.Index = milestonesContainer.Children.Length - 1;
    }

    public override void Activate()
    {
        base.Activate();
        // Makes the next OnFrame write the remaining time at once instead of up to a second later.
        updateTimer = 0;
        BuildSeason();
        UpdateDynamicData();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowCaptainMedals(true);
        // Keeps the panel hidden if it is configured again while the offer is open.
        if (bpOffer.Active) TopDataPanel.Enable(false);
    }

    void UpdateDynamicData()
    {
        if (Pass is not { } pass) return;
        var progress = BattlePassProgress.Of(pass);
        currentMilestoneValue.Value = $"{progress.Level}";
        // Levels count from zero, so with 30 milestones level 28 shows 29 as the next one, while
        // level 29 has none and shows the closing text.
        if (progress.Level + 1 < template.milestones) nextMilestoneValue.Value = $"{progress.Level + 1}";
        else nextMilestoneValue.Show("pass_last");
        smallProgressValue.Value = progress.Text;
        smallProgressBarFill.Value = progress.Share;
        foreach (var text in new[] { hint, infoSteps }) text.Localize($"{template.pointsPerMilestone}");
        foreach (var milestone in milestones) milestone.UpdateData(pass, progress.Completed);
        ticketTick.Active = pass.purchased;
        UpdateOffer(pass);
        Run(UpdateBigProgressBar(pass.points));
    }

    /// <summary>Animates the bar from its old position to the player's current one.</summary>
    IEnumerator<Wait> UpdateBigProgressBar(int points)
    {
        // After this frame the target share is worked out. The first milestone stands at the start
        // of the road, so 11 milestones of 100 points make it 10 * 100 = 1000 points long: 250
        // points give 0.25, and 1200 are cut to 1. The lower limit of 1 keeps a season with a
        // single milestone from dividing by zero.
        yield return Wait.Frame;
        var (from, to) =
            (bigProgressBarFill.Value, Math.Min(1, (float)points / Math.Max(1, template.pointsPerMilestone * (template.milestones - 1))));
        // The marker goes to its target before the animation, so that Reveal scrolls to where the
        // player ends up and not to where the bar starts.
        PlaceMarker(to);
        if (isMarkerSought) scrollView.Reveal(progressMarker);
        isMarkerSought = false;
        // Checked only after the marker has been placed and revealed, since that is needed even if
        // the bar does not move.
        if (from == to) yield break;
        if (from > 0) AudioPlayer?.Play("plate_appear");
        yield return Tween(from, to, RunSeconds, share =>
        {
            bigProgressBarFill.Value = share;
            PlaceMarker(share);
        }).Ease(Ease.OutCubic);
    }

    /// <summary>
    /// Equal anchors pin the marker to one point without stretching it; a share of 0.25 puts it a
    /// quarter of the way along.
    /// </summary>
    void PlaceMarker(float share) => (progressMarker.AnchorMin, progressMarker.AnchorMax) = (new(share, 0.5f), new(share, 0.5f));

    protected override void OnFrame(float seconds)
    {
        // Counts down in real seconds, and only while there is a pass; the texts are written about
        // once a second.
        if (Pass == null || (updateTimer -= World.RealSeconds) > 0) return;
        updateTimer = 1;
        var left = Utils.FormatTimeForLeague(Utils.GetTimeLeft(Utils.ModifyEndDateForBattlePass(template.endDate)), false);
        timer.Value = left;
        bpOfferTimer.Localize(left);
    }

    /// <summary>Handles the end of a season while the dialog is open.</summary>
    void OnBattlePassTimerUpdated()
    {
        if (!IsOpened) return;
        // An open offer or info window belongs to the season that has just ended, so it goes
        // before the road is rebuilt.
        CloseInner();
        BuildSeason();
        // Without a following season there is nothing to show, so the dialog closes itself.
        if (Pass == null) End();
        else UpdateDynamicData();
    }

    // ---- rewards

    void ClaimReward(int level, bool isPremium)
    {
        // Without a ticket a premium reward leads to the offer, and the server is not asked.
        if (isPremium && Pass is { purchased: false })
        {
            ShowBattlePassOffer();
            return;
        }
        // The player may click again before the first answer has arrived.
        if (waitingScreen?.IsActive == true || Pass!.CalculateRewardCount(level, isPremium) == 0) return;
        // Enabled before the request, so that the check above already stops a second click;
        // OnRewardClaimed disables it again.
        waitingScreen?.Enable();
        ServerConnection.CollectBattlePassReward(level, isPremium, OnRewardClaimed);
    }

    void OnRewardClaimed(Reward? reward)
    {
        // Comes first and also for a null reward, because ClaimReward refuses every claim while
        // the screen is active.
        waitingScreen?.Disable();
        // Only rewards with more than resources get a window of their own; the rest, null
        // included, go to the quick handler.
        if (reward?.HasNonResourceItems() == true) DialogController.OpenReward(reward);
        else quickRewardHandler?.HandleInstantWithPartsReward(reward);
        // The marker is no longer sought by now, so the road is not scrolled away from the reward
        // just collected.
        UpdateDynamicData();
    }

    // ---- windows over the road

    public void ShowBattlePassInfo() => infoDialog.Active = true;
    public void HideBattlePassInfo() => infoDialog.Active = false;

    /// <summary>
    /// The first request closes an inner window and is answered with false, so the dialog stays;
    /// the next one finds nothing open and gets true.
    /// </summary>
    public override bool RequestDeactivation() => !CloseInner();

    /// <returns>Whether anything was open.</returns>
    bool CloseInner()
    {
        if (!infoDialog.Active && !bpOffer.Active) return false;
        HideBattlePassInfo();
        HideBattlePassOffer();
        return true;
    }
}
