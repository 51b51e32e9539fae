/*
 * Decides whether a finished skirmish leads to chest progress or to the offer to restore a lost
 * streak, and plays the matching sequence. CheckConditions answers whether the step is needed.
 * Init then fixes the decision in flags, creates the markers and works out the step's time;
 * StepProcess plays the branch that the flags select, and Leave clears the panels away. A victory
 * takes the chest branch and a defeat the offer, so at most one of them runs. Init has to come
 * before StepProcess, which relies on those flags and markers.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>After a skirmish: the progress towards the next chest, or the offer to keep the winning streak after a defeat.</summary>
public sealed partial class RewardsStep : DebriefingStep
{
    TopDataPanel? topDataPanel;
    PopupHintWindow? popupHintWindow;
    AdsService? adsService;
    /// <summary>
    /// Fixed in Init, so that StepProcess and ShowChests keep to one decision even if the profile
    /// changes while the step plays.
    /// </summary>
    bool needShowChests, needShowSaveStreak, needShowUsedBooster;

    public required DebriefingAnimation wholePanelAnimation, winStreakChestAnimation, winsChestAnimation, usedBoosterAnimation;
    public required SceneObject gameResultRT, winStreakChestRT, winsChestRT, usedBoosterRT;
    /// <summary>Each chest's place is there from the start, so that the first does not move when the second appears.</summary>
    public required SceneObject winStreakChestPlace, winsChestPlace;
    public required SkirmishActiveBoosterView activeBooster;
    public required StreakSettings longStreak, shortStreak;

    static ProfileData Player => UserProfile.Instance;
    static bool IsSkirmish => UserProfile.currentBattleType == BattleType.Skirmish;
    static bool IsAgainstPlayers => UserProfile.IsPredefinedEnemiesCompleted() && !UserProfile.lastSkirmishEnemyPredefined;

    void Construct(AdsService? adsService, TopDataPanel? topDataPanel, PopupHintWindow? popupHintWindow) =>
        (this.adsService, this.topDataPanel, this.popupHintWindow) = (adsService, topDataPanel, popupHintWindow);

    public bool NeedShowChest() => debriefing.IsVictory && IsSkirmish;
    public bool NeedShowStreakSave() => IsSkirmish && !debriefing.IsVictory && debriefing.BeforeSkirmishStreakCount > 0;
    /// <summary>
    /// Against a predefined enemy this counter is active whatever the chest count; against players
    /// it needs an available chest. Both counters can therefore be active together only against
    /// players.
    /// </summary>
    public static bool IsShortStreakActive() => !IsAgainstPlayers || Player.skirmishWinsChestAvailableCount > 0;
    public static bool IsLongStreakActive() => IsAgainstPlayers && Player.skirmishStreakChestAvailableCount > 0;

    /// <summary>
    /// &amp;&amp; binds tighter than ||: a victory also needs an active counter, while a defeat
    /// that ends a streak above zero is enough by itself.
    /// </summary>
    public override void CheckConditions() =>
        NeedShowThisStep = NeedShowChest() && (IsShortStreakActive() || IsLongStreakActive()) || NeedShowStreakSave();

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        base.Init(debriefing, audioPlayer, stepIndex);
        (needShowChests, needShowSaveStreak) = (NeedShowChest(), NeedShowStreakSave());
        // Has to precede ChestSeconds, which reads the first of the CreatedMarkers, and those come
        // from the Create calls in SetupChests.
        if (needShowChests || needShowSaveStreak) SetupChests();
        StepTime = ShowFinishTime + (needShowChests ? ChestSeconds() : needShowSaveStreak ? OfferSeconds : 0);
        SetupOffer();
        needShowUsedBooster = UserProfile.enabledBooster.Length > 0;
        if (needShowUsedBooster) activeBooster.Setup(UserProfile.enabledBooster);
    }

    void SetupChests()
    {
        // After a defeat the streak's place is shown whether or not the long streak is active, and
        // the other place is hidden. With a streak of 3 before the defeat, only longStreak is
        // created, with lost set.
        winStreakChestPlace.Active = IsLongStreakActive() || needShowSaveStreak;
        winsChestPlace.Active = IsShortStreakActive() && !needShowSaveStreak;
        if (winStreakChestPlace.Active)
            longStreak.Create(GameParameters.skirmishWinStreakLength, debriefing.BeforeSkirmishStreakCount, lost: needShowSaveStreak);
        if (winsChestPlace.Active) shortStreak.Create(GameParameters.skirmishWinCounterLength, debriefing.BeforeSkirmishBasicCount);
    }

    float ChestSeconds() =>
        (IsShortStreakActive() ? shortStreak.CreatedMarkers[0].clip.GetLength() : 0) + (IsLongStreakActive()
            ? longStreak.CreatedMarkers[0].clip.GetLength() : 0)
            + winStreakChestAnimation.GetLength() + winsChestAnimation.GetLength();

    public override void ResetAll()
    {
        foreach (var panel in new[]
        {
            winStreakChestRT,
            winsChestRT,
            saveStreakPanelRT,
            usedBoosterRT,
            descriptionSaveStreakRT,
            buttonSaveStreakRT,
            buttonSaveStreakAdsRT,
        })
            panel.Active = false;
    }

    protected override IEnumerator<Wait> StepProcess()
    {
        canvasGroup!.Interactable = false;
        if (needShowChests) yield return Run(ShowChests());
        else if (needShowSaveStreak) yield return Run(OfferStreak());
        // The step stays open during a pause, and then until a restore that has begun is done;
        // with none begun it can end at once.
        yield return Wait.Until(() => !debriefing.IsPause);
        yield return Wait.Until(() => restoring is null or { Done: true });
    }

    protected override IEnumerator<Wait> Leave()
    {
        canvasGroup!.Interactable = false;
        // The panels are switched off only after this animation, or they would vanish while it
        // plays.
        yield return Run(wholePanelAnimation.Play());
        // A null or empty list of extra lootbox rewards hides the result; otherwise it stays on
        // view.
        if (debriefing.RewardData.aditionalLootboxRewards is not { Count: > 0 }) gameResultRT.Active = false;
        foreach (var panel in new[]
        {
            winsChestRT,
            buttonSaveStreakAdsRT,
            buttonSaveStreakRT,
            descriptionSaveStreakRT,
            winStreakChestRT,
            usedBoosterRT,
        })
            DisableRT(panel);
        if (popupHintWindow is { Object.InUse: true } hint) hint.Hide(true);
        ShowHard(false);
    }

    IEnumerator<Wait> ShowChests()
    {
        // The chests play in turn, so with both counters active the long streak is finished before
        // the short one starts.
        if (IsLongStreakActive())
        {
            winStreakChestRT.Active = true;
            yield return PlayAnimation(winStreakChestAnimation);
            yield return PlayAnimation(longStreak.Reach(debriefing.BeforeSkirmishStreakCount).clip);
            PlaySound("get_trophy_common");
        }
        if (IsShortStreakActive())
        {
            winsChestRT.Active = true;
            yield return Run(winsChestAnimation.Play());
            yield return PlayAnimation(shortStreak.Reach(debriefing.BeforeSkirmishBasicCount).clip);
            PlaySound("get_trophy_common");
        }
        if (!needShowUsedBooster) yield break;
        usedBoosterRT.Active = true;
        yield return PlayAnimation(usedBoosterAnimation);
    }
}
