/*
 * Animates a road of rewards from the points held before the battle to those held after it, for
 * the armada or a short event. CheckConditions decides by battle type whether the step is needed,
 * and Init then prepares the road while it is still hidden. StepProcess plays the animation and,
 * if a reward was reached, swaps the road for it and waits until the player has collected it.
 * Leave removes whichever of the two is showing.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows the points won for the armada or an event, and any reward reached with them.</summary>
public sealed class ArmadaTrophyRoadStep : DebriefingStep
{
    const float RoadSeconds = 3;

    DialogController dialogController = null!;
    bool rewardCollected;
    /// <summary>
    /// The two ends of the animation, set by SetupRoad and read by StepProcess.
    /// </summary>
    int currentPoints, newPoints;

    public required CommonTrophyRoad tropyRoadContainer;
    public required SceneObject tropyRoadContainerRT, gameResultRT, rewardsPanelRT;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public override void CheckConditions() => NeedShowThisStep = UserProfile.currentBattleType switch
    {
        BattleType.Armada => UserProfile.battleParameters is { showResultScreen: true },
        // Defeats can bring points too.
        BattleType.ShortEvent => UserProfile.isWinLastBattle || UserProfile.ShortEventMilestonesReward != null,
        _ => false,
    };

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        base.Init(debriefing, audioPlayer, stepIndex);
        // Skipped for other battle types, because SetupRoad treats everything but the armada as a
        // short event and would look up an event that was not played.
        if (NeedShowThisStep) SetupRoad();
    }

    void SetupRoad()
    {
        var reward = debriefing.RewardData.reward;
        if (UserProfile.currentBattleType == BattleType.Armada)
        {
            // The profile still holds the old rating, because the battle's reward is added when
            // the results close. A rating of 120 and a reward of 15 make the road run from 120 to
            // 135.
            currentPoints = UserProfile.Instance.armada.rating;
            newPoints = currentPoints + (reward?.armadaRating ?? 0);
            tropyRoadContainer.Init(newPoints, ArmadaRewardsList.Instance.GenerateTrophyRoadData(), RewardItemType.ArmadaRating);
        }
        else
        {
            var record = UserProfile.currentBattleShortEventId;
            // An event without data starts at 0, and a reward without points for this event adds
            // 0, so the road then stays where it is.
            currentPoints = UserProfile.GetShortEventData(record)?.points ?? 0;
            newPoints = currentPoints + (reward?.shortEventPoints?.GetValueOrDefault(record) ?? 0);
            tropyRoadContainer.Init(newPoints, ShortEventsScheduleTemplateList.Get(record).Event.GenerateTrophyRoadData(),
                RewardItemType.ShortEventPoints);
        }
        tropyRoadContainer.EnableContainer(false);
        // The cards keep the state from before the battle until the animation has passed them;
        // StepProcess then updates them to the new points.
        tropyRoadContainer.UpdateCardsState(currentPoints);
        // A value left over from an earlier battle would end the wait in ShowReward at once.
        rewardCollected = false;
        StepTime = ShowFinishTime + RoadSeconds;
    }

    public override void ResetAll() => rewardsPanelRT.Active = false;

    /// <summary>
    /// Null if no reward was reached, in which case the road remains.
    /// </summary>
    static Reward? RoadReward =>
        UserProfile.currentBattleType == BattleType.ShortEvent ? UserProfile.ShortEventMilestonesReward : UserProfile.ArmadaManager?.TrophyRoadReward;

    protected override IEnumerator<Wait> StepProcess()
    {
        // Not awaited, so the road need not wait until the result panel has gone.
        DisableRT(gameResultRT);
        yield return Wait.FrameEnd;
        tropyRoadContainer.EnableContainer(true);
        tropyRoadContainer.Animate(currentPoints, newPoints);
        yield return Wait.RealSeconds(tropyRoadContainer.ProgressAnimationTime);
        tropyRoadContainer.UpdateCardsState(newPoints);
        // If there is a reward, it replaces the road; otherwise the road stays visible.
        if (RoadReward is { } reward)
        {
            yield return Wait.RealSeconds(1);
            // Awaited, so that the road has left before the reward appears in its place.
            yield return DisableRT(tropyRoadContainerRT);
            yield return Run(ShowReward(reward));
        }
        // Keeps the step from ending while the player pauses or a skip is still under way.
        yield return Wait.Until(() => !debriefing.IsPause && !IsSkipping);
    }

    protected override IEnumerator<Wait> Leave()
    {
        // Locked first, so nothing can be clicked while the panels leave.
        if (canvasGroup != null) canvasGroup.Interactable = false;
        yield return DisableRT(tropyRoadContainerRT);
        yield return DisableRT(rewardsPanelRT);
    }

    IEnumerator<Wait> ShowReward(Reward reward)
    {
        rewardsPanelRT.Active = true;
        debriefing.progressHintText.Active = false;
        var data = new RewardVisualData(reward, null, AdditionalViewType.None)
        {
            IsRewardDeferred = true,
            IsBattleReward = true,
            ShownBefore = debriefing.RewardData.reward,
        };
        // Two callbacks: the first shows the loaded reward and allows clicks, the second releases
        // the wait below. The step cannot go on without the second.
        dialogController.CurrentDialog!.LoadRewardObject(data, rewardsPanelRT, OnRewardObjectLoaded, () => rewardCollected = true);
        yield return Wait.Until(() => rewardCollected);
        // Cleared once collected; otherwise CheckConditions and RoadReward would find the same
        // reward again after the next event battle.
        UserProfile.ShortEventMilestonesReward = null;
        // The player has closed it, so there is nothing left to look at.
        PlayedTime = StepTime;
    }

    void OnRewardObjectLoaded(AbstractAdditionalDialogObject loaded)
    {
        loaded.Show();
        if (canvasGroup != null) canvasGroup.Interactable = true;
    }
}
