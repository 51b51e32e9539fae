/*
 * Draws the road of levels and, if Init gets true, plays the step from the previous level to the
 * current one. Init builds the road on its first call and later only refreshes it; Activate waits
 * for the reward cards and then calls ShowRoad, which reveals the content and may start Rise. Rise
 * blocks the lobby while it runs and ends by opening the reward, whose closing also closes this
 * dialog.
 */
namespace Brinewake.Lobby.Levels;

/// <summary>
/// All player levels with their rewards. After a level-up, the bar runs to the new level, its reward is shown, and the player gets back to where he
/// was.
/// </summary>
public sealed class GloryRoad : WindowDialog
{
    readonly List<RoadMapLevel> roadMapLevels = [];
    readonly AsyncInitializableWaitGroup waitGroup = new();
    MissionsNotifier? missionsNotifier;
    float progressSizePerLevel;
    bool isLevelUp, isHurried;

    public required SceneObject levelContainer, contentContainer;
    public required Scroll scrollRect;
    public required Template<RoadMapLevel> roadMapLevelTemplate;
    public required Template<LevelRankContainer> levelRankTemplate;
    public required Bar progressSlider;
    /// <summary>Covers everything after a level-up. A click on it shows the reward at once.</summary>
    public required SceneObject hurryButton;
    /// <summary>How long the bar runs, and how long the player can then read what the levels bring.</summary>
    public float progressAnimationLength = 1, readingSeconds = 2;

    static int PlayerLevel => UserProfile.Instance.level;

    void Construct(MissionsNotifier? missionsNotifier) => this.missionsNotifier = missionsNotifier;

    public override void Init(object? obj, Action onInitComplete)
    {
        isLevelUp = obj is true;
        waitGroup.Reset();
        contentContainer.Active = hurryButton.Active = false;
        if (roadMapLevels.Count == 0) Build();
        foreach (var level in roadMapLevels) level.UpdateVisual(isLevelUp);
        // After a level-up to 5, the bar starts at 4 and Rise moves it on.
        ShowProgress(PlayerLevel - (isLevelUp ? 1 : 0));
        base.Init(obj, onInitComplete);
    }

    void Build()
    {
        LevelRankContainer? rank = null;
        var (ranks, left) = (new Queue<LevelRank>(LevelRankList.Iterator), 0);
        var count = LevelTemplateList.Instance.GetMaxLevel();
        for (var i = 0; i < count; i++)
        {
            // A new rank starts when the last one has its full count of levels. With ranks of 3
            // and 2 and 7 levels, the queue is empty at the sixth, left drops below 0, and levels
            // 6 and 7 stay in the second rank. The first level needs a rank, so the list must not
            // be empty.
            if (left == 0 && ranks.TryDequeue(out var next))
            {
                rank = levelRankTemplate.Copy(levelContainer);
                rank.labelKey.SetTextId(next.nameId);
                rank.labelKey.Text!.Colour = next.backgroundColor;
                left = next.count;
            }
            var level = roadMapLevelTemplate.Copy(rank!.container);
            level.Configure(i, LevelTemplateList.Instance.GetRewardId(i + 1));
            waitGroup.AddRange(level.RewardCards);
            roadMapLevels.Add(level);
            left--;
        }
        // The bar spans the gaps between levels, one fewer than the levels. Max prevents a
        // division by zero on a road with a single level.
        progressSizePerLevel = 1f / Math.Max(1, count - 1);
    }

    /// <summary>
    /// Level 1 is 0 and the last level is 1. With 11 levels a step is 0.1, so 4.5 in mid-animation
    /// gives 0.35.
    /// </summary>
    void ShowProgress(float level) => progressSlider.Value = progressSizePerLevel * (level - 1);

    public override void Activate()
    {
        base.Activate();
        waitGroup.Wait(ShowRoad);
    }

    void ShowRoad()
    {
        // Content that is already visible means a repeated activation, which must not start Rise
        // again. Init hides it for the next showing.
        if (contentContainer.Active) return;
        contentContainer.Active = true;
        scrollRect.Reveal(roadMapLevels[Math.Clamp(PlayerLevel - 1, 0, roadMapLevels.Count - 1)].Rect);
        if (!isLevelUp) return;
        Run(Rise());
        missionsNotifier?.TriggerDelayedNotifications(MissionsNotifier.Trigger.AcquireLevel);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ActivateBackButton(TryToDeactivate, isMain: true);
        TopDataPanel.ShowExperiencePanel(false);
    }

    // ---- a new level

    IEnumerator<Wait> Rise()
    {
        Block(true);
        AudioPlayer?.Play("newLevel");
        isHurried = false;
        hurryButton.Active = true;
        var bar = Tween(PlayerLevel - 1, PlayerLevel, progressAnimationLength, ShowProgress);
        yield return Wait.Until(() => isHurried || bar.Done);
        // A click can end the wait with the bar half-way, so it is brought to its end here.
        bar.Complete();
        foreach (var level in roadMapLevels) level.UpdateVisual(isLevelUp: false);
        var end = World.Time + readingSeconds;
        // isHurried stays true after a click during the run, so one click skips this pause as
        // well.
        yield return Wait.Until(() => isHurried || World.Time >= end);
        UserProfile.isPlayerLevelUp = isLevelUp = hurryButton.Active = false;
        Block(false);
        LevelUpReward.Open(DialogController, TryToDeactivate);
    }

    public void Hurry() => isHurried = true;

    void Block(bool value)
    {
        if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.CanvasGroup.Interactable = !value;
        TopDataPanel.SetAllButtonsInteractable(!value);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
