/*
 * Asks the server for the player's league during Init and animates the result afterwards. The step
 * counts as initialized only when the answer has arrived, and StepProcess also waits for the
 * reward of a newly won league. It then moves the player's row through the table; if the league
 * changes, it closes the table, shows the unlock dialog when there is a reward, and opens the
 * table again. showOnRatingChange decides whether the table appears at all. leaguesBeforeChange
 * keeps the completed leagues as they were, so that later answers can't make a new one look old.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows how the player moves up or down in his league, or to another league.</summary>
public sealed class LeagueStep : DebriefingStep
{
    const float MoveSeconds = 0.4f, SameLeagueSeconds = 0.55f, NewLeagueSeconds = 2.25f, WiderRow = 1.1f;

    List<string> leaguesBeforeChange = [];
    Reward? rewardForNextLeague;
    bool unlockDialogIsVisible, rewardIsReceived;

    public required SceneObject gameResultRT;
    public required SkirmishCurrentLeagueFakePanel window;
    /// <summary>If false, the table is shown only when the league changes.</summary>
    public bool showOnRatingChange;

    int RatingChange => debriefing.RewardData.reward?.skirmishRating ?? 0;
    int NewRating => Math.Max(0, UserProfile.Instance.skirmishRating + RatingChange);
    bool ShowsTable => showOnRatingChange && window.InSomeLeague;

    /// <summary>
    /// Runs inside base.Init, so it reads leagueChanged before Init clears it.
    /// </summary>
    public override void CheckConditions() => NeedShowThisStep =
        UserProfile.currentBattleType == BattleType.Skirmish && UserProfile.IsPredefinedEnemiesCompleted()
            && (showOnRatingChange && RatingChange != 0 || UserProfile.leagueChanged);

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        base.Init(debriefing, audioPlayer, stepIndex);
        if (!NeedShowThisStep) return;
        // Takes back the readiness that base.Init has just set, until the league answer comes.
        IsInitialized = rewardIsReceived = unlockDialogIsVisible = false;
        rewardForNextLeague = null;
        leaguesBeforeChange = UserProfile.SkirmishLeaguesCompleted;
        UserProfile.leagueChanged = false;
        ServerConnection.GetSkirmishLeague(answer => { if (this.Exists()) OnSkirmishLeagueReceived(answer.League, answer.Completed); });
    }

    void OnSkirmishLeagueReceived(SkirmishLeagueData? league, List<string> completedLeagues)
    {
        // Runs before the profile is overwritten, because Prepare compares the old league with the
        // new. Without a league the step is marked as not needed, yet it still becomes
        // initialized, so the results can start.
        if (league == null) NeedShowThisStep = false;
        else Prepare(league);
        (UserProfile.SkirmishLeagueData, UserProfile.SkirmishLeaguesCompleted) = (league, completedLeagues);
        IsInitialized = true;
    }

    void Prepare(SkirmishLeagueData league)
    {
        var isNew = UserProfile.SkirmishLeagueData?.templateId != league.templateId;
        window.Init(UserProfile.SkirmishLeagueData, league, UserProfile.Instance.skirmishRating, NewRating);
        SetStepTime(isNew);
        if (window.NextLeagueTemplateId is { } next && leaguesBeforeChange.Contains(next)) NeedShowThisStep = false;
        // When no reward is requested, the flag is set at once; otherwise StepProcess would wait
        // forever.
        if (isNew && debriefing.IsVictory) GenerateReward(league.templateId);
        else rewardIsReceived = true;
    }

    void GenerateReward(string leagueTemplateId) => ServerConnection.GetSkirmishLeagueReward(leagueTemplateId, answer =>
    {
        (rewardForNextLeague, UserProfile.SkirmishLeaguesCompleted, rewardIsReceived) = (answer.Reward, answer.Completed, true);
    });

    /// <summary>
    /// 0.4 + 2.25 = 2.65 seconds for a new league or 0.95 for the same one, plus ShowFinishTime.
    /// </summary>
    void SetStepTime(bool isNewLeague) => StepTime = MoveSeconds + ShowFinishTime + (isNewLeague ? NewLeagueSeconds : SameLeagueSeconds);

    public override void ResetAll() => window.contentHolder.Active = false;

    protected override IEnumerator<Wait> StepProcess()
    {
        gameResultRT.Active = false;
        yield return Wait.Until(() => rewardIsReceived);
        if (ShowsTable)
        {
            yield return ShowPlayer();
            yield return WaitSeconds(0.25f);
            window.ChangePlayerRating(NewRating);
            yield return Run(MovePlayer());
        }
        if (window.NeedChangeLeague) yield return Run(ChangeLeague());
        window.StopMoveScrollToPlayer();
    }

    protected override IEnumerator<Wait> Leave()
    {
        yield return DisableRT(window.contentHolder);
    }

    /// <summary>Opens the table where the player stands, not at its first ranks.</summary>
    Routine ShowPlayer()
    {
        var opening = EnableRT(window.contentHolder);
        // Scrolling starts while the table opens and outlasts the returned routine, until
        // StepProcess stops it.
        window.StartMoveScrollToPlayer(true);
        return opening;
    }

    IEnumerator<Wait> MovePlayer()
    {
        var (player, count) = (window.PlayerPanel.Object, window.DistanceBetweenIndexes);
        if (count == 0) yield break;
        var width = player.Rect!.Width;
        yield return ScaleWidth(player, width, width * WiderRow);
        for (var i = 0; i < count; i++)
        {
            // The two rows swap places at the same time, so both positions are read before the
            // index changes at the end of the pass. All passes share 0.4 seconds: 4 places take
            // 0.1 each.
            var (passed, from) = (window.PassedPanel, window.playerIndex);
            MoveYRT(player, window.list.HeightOf(passed.index), MoveSeconds / count);
            PlaySound("item_create");
            yield return MoveYRT(passed.Object, window.list.HeightOf(from), MoveSeconds / count);
            window.ChangePlayerIndex();
        }
        yield return ScaleWidth(player, width * WiderRow, width);
    }

    IEnumerator<Wait> ChangeLeague()
    {
        // Taken before the window is updated, because the sound below tells of the move that led
        // here.
        var direction = window.InSomeLeague ? window.PlayerPositionDirection : SkirmishCurrentLeagueFakePanel.PositionDirection.None;
        yield return DisableRT(window.contentHolder);
        yield return WaitSeconds(0.5f);
        window.UpdateLeague();
        if (direction != SkirmishCurrentLeagueFakePanel.PositionDirection.None)
            PlaySound(direction == SkirmishCurrentLeagueFakePanel.PositionDirection.Down ? "get_trophy_lose" : "get_trophy_common");
        // Stops the step's time while the dialog is open. If no dialog opens, the wait below ends
        // at once.
        IsSkipping = true;
        ShowUnlockLeagueDialog();
        yield return Wait.Until(() => !unlockDialogIsVisible);
        IsSkipping = false;
        if (!showOnRatingChange) yield break;
        yield return ShowPlayer();
        yield return WaitSeconds(0.5f);
        yield return Run(MovePlayer());
    }

    /// <summary>Relegation is not celebrated and brings no reward.</summary>
    void ShowUnlockLeagueDialog()
    {
        if (rewardForNextLeague == null || window.CurrentLeagueTemplateId is not { } league || leaguesBeforeChange.Contains(league)) return;
        unlockDialogIsVisible = true;
        debriefing.DialogController.OpenDialog(new(Dialog.SkirmishLeagueUnlock, new SkirmishLeagueUnlockDialog.Settings(rewardForNextLeague, league),
            OnUnlockLeagueDialogClosed));
    }

    void OnUnlockLeagueDialogClosed()
    {
        unlockDialogIsVisible = false;
        if (showOnRatingChange) return;
        // Without the table nothing more follows, so the step is set to finished.
        PlayedTime = StepTime;
        ForceFinish();
    }
}
