/*
 * Turns a mission record and its template into a card whose look and button follow from one state.
 * Init stores the callbacks and calls SetData, which rebuilds the reward and lets UpdateVisualData
 * work out State. A claim runs from OnClick through Claim to the server and returns in
 * OnRewardClaimed, which shows the reward and lets the owning list refresh. Derived classes supply
 * target, text, place and reward from Data, so Data must be set before they are read.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>
/// A task in a list: description, progress and reward, with a button that collects the reward or leads to the place where the task is done.
/// </summary>
public abstract class AbstractMissionCard : Component
{
    const string GO_TO = "go_to", CLAIM_REWARD = "reward_button_collect_reward";

    DialogController dialogController = null!;
    QuickRewardHandler? quickRewardHandler;
    WaitingScreen? waitingScreen;
    Action<MissionTargetScreen, Dialog> goTo = (_, _) => { };
    Action onRewardClaimed = () => { }, onRewardClosed = () => { };
    RewardSummary reward = null!;
    /// <summary>
    /// Negative infinity makes the time since the last hurry endless, so a first click is never
    /// taken for a hasty one.
    /// </summary>
    double hurriedAt = double.NegativeInfinity;

    public required Image icon;
    public required Text title, description, progress, collectText;
    public required Bar progressBarFill;
    public required Button collectReward;
    public required SceneObject rewardContainer, completeText;
    public required Template<RewardCard> rewardTemplate;

    public MissionData Data { get; private set; } = new();
    public MissionCardState State { get; private set; }
    public bool IsRewardAvailable => State == MissionCardState.RewardAvailable;

    protected abstract TaskType TaskType { get; }
    protected abstract AbstractMissionTemplate Template { get; }
    protected abstract int TargetValue { get; }
    protected abstract string Description { get; }
    protected abstract (MissionTargetScreen Screen, Dialog Dialog) Place { get; }
    protected abstract RewardSummary GetReward();

    void Construct(DialogController dialogController, QuickRewardHandler? quickRewardHandler, WaitingScreen? waitingScreen) =>
        (this.dialogController, this.quickRewardHandler, this.waitingScreen) = (dialogController, quickRewardHandler, waitingScreen);

    protected override void OnCreated() => collectReward.Clicked += OnClick;

    /// <param name="onRewardClaimed">Called to refresh the list.</param>
    /// <param name="onRewardClosed">Called when the player has seen the whole reward.</param>
    public void Init(MissionData data, Action<MissionTargetScreen, Dialog> goTo, Action onRewardClaimed, Action onRewardClosed)
    {
        (this.goTo, this.onRewardClaimed, this.onRewardClosed) = (goTo, onRewardClaimed, onRewardClosed);
        SetData(data);
        // The icon may arrive after the list has destroyed this card, hence the check in the
        // callback.
        ResourcesManager.ItemsIconsFactory.GetAchievementIconAsync(Template.iconName, sprite =>
        {
            if (this.Exists()) icon.Sprite = sprite;
        });
    }

    /// <summary>Updates the card, possibly for the next stage with another reward.</summary>
    public virtual void SetData(MissionData data)
    {
        // Must come first, because GetReward, Template and the other derived members read Data.
        Data = data;
        DisplayReward();
        title.Show(Template.GetTitleLocalizationKey());
        description.Value = Description;
        UpdateVisualData(isLocked: false);
    }

    /// <summary>Called when this card may now lie where a reward was collected, since the player may still be clicking there.</summary>
    public void ExpectHaste() => hurriedAt = World.RealTime;

    void DisplayReward()
    {
        reward = GetReward();
        // SetData runs again on the same card at each refresh, so the previous reward cards have
        // to go.
        rewardContainer.DestroyChildren();
        foreach (var line in reward.items)
        {
            var card = rewardTemplate.Copy(rewardContainer);
            card.Setup(line, true);
            // Small cards have no room for a name.
            if (!line.IsNumericReward()) card.SetValue("1");
        }
    }

    public void UpdateVisualData(bool isLocked)
    {
        // A lock outweighs completion, and a completed mission counts as Complete only once its
        // reward is claimed. State is set before the next line because IsRewardAvailable reads it.
        State = isLocked ? MissionCardState.Locked
            : Data.isCompleted ? Data.isRewardClaimed ? MissionCardState.Complete : MissionCardState.RewardAvailable
            : MissionCardState.InProgress;
        var (isReady, isDone, most) = (IsRewardAvailable, State == MissionCardState.Complete, TargetValue);
        // A completed mission shows its full target whatever the record says, and a locked one
        // shows 0. Otherwise the value is capped: 3 of 10 gives "3 / 10" and a bar at 0.3, while
        // 12 of 10 gives "10 / 10".
        var value = isReady || isDone ? most : isLocked ? 0 : Math.Min(Data.value, most);
        Rect.Paint = isReady ? "task.ready" : isDone ? "row.done" : "task";
        icon.Grey = isDone ? 1 : 0;
        progress.Value = $"{value} / {most}";
        // The cast avoids integer division, and the lower limit of 1 avoids dividing by a target
        // of 0.
        progressBarFill.Value = (float)value / Math.Max(1, most);
        progressBarFill.Rect.Paint = isReady ? "bar.done" : "bar.weight";
        progressBarFill.Object.Active = rewardContainer.Active = !isDone;
        completeText.Active = isDone;
        // A reward can be collected wherever the card is, but a mission in progress has a button
        // only if there is a place to lead to.
        collectReward.Object.Active = isReady || State == MissionCardState.InProgress && MissionPlace.Exists(Place.Screen, Place.Dialog);
        collectReward.Rect.Paint = isReady ? "button.primary" : "button.secondary";
        collectText.Show(isReady ? CLAIM_REWARD : GO_TO);
    }

    public void OnClick()
    {
        // The record is asked, not State: after a claim, State stays at RewardAvailable until the
        // next SetData, while the record is already marked. In progress, each click that comes too
        // soon restarts the interval, so the player leaves only after a pause of
        // DoubleClickSeconds.
        if (State != MissionCardState.InProgress)
        {
            if (Data.IsRewardAvailable()) Claim();
        }
        // Who clicks through his rewards does not want to leave.
        else if (World.RealTime - hurriedAt < Ui.DoubleClickSeconds) ExpectHaste();
        else goTo(Place.Screen, Place.Dialog);
    }

    /// <summary>Marked at once, so that a second click has no effect.</summary>
    void Claim()
    {
        Data.isRewardClaimed = true;
        waitingScreen?.EnableSneaky();
        ServerConnection.ClaimMissionReward(Data.templateId, TaskType, OnRewardClaimed);
    }

    void OnRewardClaimed(Reward granted)
    {
        waitingScreen?.Disable();
        var hasThings = granted.HasNonResourceItems();
        // Things or fragments open the reward dialog, with the Compensation view if there are only
        // fragments. Other rewards go to the quick handler.
        if (hasThings || reward.IsFragmentsInReward())
            dialogController.OpenReward(granted, onRewardClosed, null, hasThings ? AdditionalViewType.None : AdditionalViewType.Compensation);
        else quickRewardHandler?.HandleInstantWithPartsReward(granted, onRewardClosed);
        AnalyticsUtils.SendEvent("quest_done", new Dictionary<string, object>
        {
            ["type"] = TaskType == TaskType.DailyTask ? "daily" : "achievement",
            ["level"] = UserProfile.Instance.level,
            ["id"] = Data.templateId,
        });
        // Comes last, because the refresh may move this card to its next stage and replace the
        // reward and Data used above. The list may also have destroyed the card while the server
        // was answering; the reward is shown even then.
        if (this.Exists()) onRewardClaimed();
    }
}
