/*
 * Carries the requests for the player's progress and turns the server's answers into client data.
 * Ask delivers a typed answer, from which the methods update UserProfile where needed and then run
 * the caller's callback; Tell is used where no answer is handled. Rewards pass through RewardOf,
 * which marks them with their origin, and Claim adds a fallback for a missing one. Battle pass and
 * campaign rewards need their data loaded first, because collecting them writes into that data.
 */
namespace Brinewake.Core.Server;

/// <summary>
/// Tasks, battle pass, league, idle income, campaign, factions and tutorial. Most rewards are added to the profile by the code that shows them.
/// </summary>
public sealed partial class ServerConnection
{
    static Reward? RewardOf(ServerReward? record, Reward.Source source)
    {
        // Null is kept, so that callers can tell a missing reward from an empty one; Claim and
        // ClaimFactionReward replace it with an empty reward.
        if (record == null) return null;
        // The season stays null when there is no profile or no battle pass yet. The date is cut to
        // the day, so rewards of the same day carry equal values.
        var reward = ServerDataConverter.ConvertReward(record);
        (reward.source, reward.Season, reward.Day) = (source, UserProfile.Instance?.battlePass?.id, Utils.GetCurrentDate().Date);
        return reward;
    }

    // ---- tasks

    public static void GetMissionData(Action<MissionData[]> callback) => AskForMissions(new MissionsGetDataRequest(), callback);
    public static void GetAchievementsData(Action<MissionData[]> callback) => AskForMissions(new AchievementsGetDataRequest(), callback);
    /// <summary>
    /// Missions and achievements share one answer type and one conversion; only the request
    /// differs.
    /// </summary>
    static void AskForMissions<T>(T request, Action<MissionData[]> callback) where T : AbstractRequest =>
        Ask(request, (MissionsGetDataResponse answer) => callback(ServerDataConverter.ConvertMissionsData(answer.tasks)));

    public static void ClaimMissionReward(string templateId, TaskType type, Action<Reward> callback)
    {
        // Another task type matches no case: no request is sent and the callback does not run.
        switch (type)
        {
            case TaskType.Mission: Claim(new MissionClaimRewardRequest(templateId), Reward.Source.Mission, callback); break;
            case TaskType.Achievement: Claim(new AchievementClaimRewardRequest(templateId), Reward.Source.Achievement, callback); break;
            case TaskType.DailyTask: Claim(new DailyTaskClaimRewardRequest(templateId), Reward.Source.DailyTask, callback); break;
        }
    }

    public static void ClaimMilestoneReward(int id, Action<Reward> callback) =>
        Claim(new DailyTasksMilestoneClaimRewardRequest(id), Reward.Source.DailyTaskMilestone, callback);

    /// <summary>Claiming twice yields an empty reward.</summary>
    static void Claim<T>(T request, Reward.Source source, Action<Reward> callback) where T : AbstractRequest =>
        Ask(request, (BaseRewardResponse answer) => callback(RewardOf(answer.reward, source) ?? new Reward { source = source }));

    public static void GetDailyTask(Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) =>
        AskForDailyTasks(new DailyTaskGetDataRequest(), callback);

    /// <summary>
    /// The profile's points are brought up to date before the callback, so that the caller draws
    /// tasks and milestones against the current total.
    /// </summary>
    static void AskForDailyTasks<T>(T request, Action<DailyTaskData[], DailyTasksMilestoneData[], long> callback) where T : AbstractRequest =>
        Ask(request, (DailyTasksGetDataResponse answer) =>
        {
            // The flag is only ever cleared here. An answer without changed tasks leaves it as it
            // was.
            if (answer.isTaskChanged) UserProfile.IsDailyTasksShown = false;
            // Points still flying to the counter are added when they arrive.
            var shown = UserProfile.Instance.dailyTaskPoints + UserProfile.DeferredRecourcesReward.dailyTaskPoints;
            // Only the difference is passed on. With 50 points from the server, 30 in the profile
            // and 15 still flying, 5 are added; ignoring the 15 would add 20 and end at 65 once
            // they land.
            UserProfile.ModifyDailyTaskPoints(answer.taskPoints - shown, true);
            callback(ServerDataConverter.ConvertDailyTasksData(answer.tasks),
                ServerDataConverter.ConvertDailyTasksMilestonesData(answer.milestones), answer.resetTime);
        });

    public static void GetMissionsHighlightStatus() =>
        Ask(new HasTasksWithReadyToClaimRewardRequest(), (HasTasksWithReadyToClaimRewardResponse answer) =>
        {
            // Each answer sends either the show or the hide event, so a notification also
            // disappears once nothing is left to claim.
            LobbyEventManager.SendEvent(answer.hasMissions ? LobbyEvents.ShowMissionsNotification : LobbyEvents.HideMissionsNotification);
            LobbyEventManager.SendEvent(answer.hasAchievements ? LobbyEvents.ShowAchievementsNotification : LobbyEvents.HideAchievementsNotification);
            // Before the player has this function, neither daily event is sent.
            if (UserProfile.HasFunction(Functions.DailyTasks))
                LobbyEventManager.SendEvent(answer.hasDaily ? LobbyEvents.ShowDailyTasksNotification : LobbyEvents.HideDailyTasksNotification);
        });

    // ---- battle pass

    public static void CollectBattlePassReward(int level, bool isPremium, Action<Reward?> callback) =>
        Ask(new BattlePassCollectRewardRequest(level, isPremium), (BattlePassCollectRewardResponse answer) =>
        {
            // Needs a loaded battle pass. The new count comes from the server and is not worked
            // out here.
            UserProfile.Instance.battlePass!.UpdateCollectedRewardCount(level, isPremium, answer.count);
            callback(RewardOf(answer.reward, Reward.Source.BattlePass));
        });

    public static void PurchaseBattlePassPremium(Action? callback) => Ask(new BattlePassPurchasePremiumRequest(), (BaseResponse _) =>
    {
        // Unlocked only after the answer, and only possible with a loaded battle pass.
        UserProfile.Instance.battlePass!.UnlockPremium();
        callback?.Invoke();
    });

    /// <summary>With the first battle pass, the player also gets new tasks that count for it.</summary>
    public static void GetBattlePass(Action callback) => Ask(new BattlePassGetNewRequest(), (BattlePassGetNewResponse answer) =>
    {
        var profile = UserProfile.Instance;
        // Must be read before the pass is replaced below, or it would always look as if there had
        // been one. Without any daily tasks there is nothing to refresh, so the flag is false too.
        var isFirst = profile.battlePass == null && UserProfile.DailyTasks.Length > 0;
        // Points that have not reached their counter belong to the season that has ended.
        if (answer.battlePass?.id != profile.battlePass?.id) UserProfile.DeferredRecourcesReward.battlePassPoints = 0;
        profile.battlePass = ServerDataConverter.ConvertBattlePass(answer.battlePass);
        // A missing or empty reward does not overwrite one that is already kept.
        if (answer.previousReward?.IsEmpty() == false) profile.previousBattlePassReward = RewardOf(answer.previousReward, Reward.Source.BattlePass);
        if (isFirst)
        {
            // The refresh is requested before the callback, after the new pass is stored.
            UserProfile.RefreshDailyTasks();
            UserProfile.ForceRefreshDailyTasks = true;
        }
        callback();
    });

    public static void GetPreviousBattlePassReward() => Tell(new BattlePassGetPreviousRewardRequest());

    public static void SaveLastBattlePassSeasonShown(string battlePassId)
    {
        Tell(new UpdateLastBattlePassShownRequest(battlePassId));
        UserProfile.Instance.lastBattlePassShown = battlePassId;
    }

    // ---- league

    /// <param name="callback">Receives the league, and the leagues whose reward was taken.</param>
    public static void GetSkirmishLeague(Action<(SkirmishLeagueData? League, List<string> Completed)> callback) =>
        Ask(new SkirmishLeagueGetDataRequest(),
            (SkirmishLeagueGetDataResponse answer) =>
                callback((ServerDataConverter.ConvertSkirmishLeagueData(answer.leagueData), answer.completedLeagues)));

    /// <summary>Unlike most rewards, this one is added to the profile here and not by the caller. It flies to the counters.</summary>
    public static void GetSkirmishLeagueReward(string leagueId, Action<(Reward? Reward, List<string> Completed)> callback) =>
        Ask(new SkirmishLeagueRewardRequest(leagueId), (LeagueRewardResponse answer) =>
        {
            // The callback gets the reward for display only; adding it again there would count it
            // twice.
            var reward = RewardOf(answer.reward, Reward.Source.League);
            UserProfile.AddReward(reward, true);
            callback((reward, answer.skirmishLeaguesCompleted));
        });

    // ---- idle income

    /// <param name="callback">Receives the time that the player was away and the income.</param>
    public static void GetAFKReward(Action<long, Reward?> callback) =>
        Ask(new CollectAFKRewardRequest(), (CollectAFKRewardResponse answer) =>
            callback(answer.afkTime, RewardOf(answer.reward, Reward.Source.AFKReward)));

    public static void StartAFK(Action? callback) => Ask(new StartAFKRequest(), (BaseResponse _) => callback?.Invoke());

    // ---- campaign

    public static void LoadCampaignData(Action callback) => Ask(new CampaignGetDataRequest(), (CampaignGetDataResponse answer) =>
    {
        // Must have run before CollectCampaingRewardPoint, which adds to this data without a null
        // check.
        UserProfile.campaignData = ServerDataConverter.ConvertCampaignData(answer.campaignData);
        callback();
    });

    public static void CollectCampaingRewardPoint(string rewardId, string pointId, Action<Reward?> callback) =>
        Ask(new CampaignPointCollectRewardRequest(rewardId, pointId), (BaseRewardResponse answer) =>
        {
            // The claim is recorded under the point's id, not the reward's, and before the
            // callback, so the caller already sees it as claimed.
            UserProfile.campaignData!.rawardClaimedId.Add(pointId);
            callback(RewardOf(answer.reward, Reward.Source.Campaign));
        });

    // ---- factions

    /// <param name="callback">Receives the faction's id, or an empty text if it can no longer be joined.</param>
    public static void SelectFactionRequest(string factionId, Action<string> callback) =>
        Ask(new FactionSelectRequest(factionId), (BaseResponse answer) => callback(answer.error == null ? factionId : ""));

    public static void ClaimFactionReward(Action<Reward> callback) => Ask(new FactionClaimRewardRequest(), (FactionClaimRewardResponse answer) =>
    {
        // Without faction data the result is dropped, but the reward is still delivered.
        UserProfile.Instance.factionData?.isWinner = answer.isWinner;
        callback(RewardOf(answer.reward, Reward.Source.Factions) ?? new Reward());
    });

    // ---- tutorial

    public static void UpdateTutorialProgress() => Tell(new TutorialProgressUpdateRequest());

    /// <summary>
    /// The callback runs only once the server has answered; the overload without arguments gives no
    /// such notice.
    /// </summary>
    public static void UpdateTutorialProgress(int sequenceIndex, int stepIndex, Action? callback) =>
        Ask(new TutorialProgressUpdateRequest { tutorialSequenceIndex = sequenceIndex, tutorialSequenceStepIndex = stepIndex },
            (BaseResponse _) => callback?.Invoke());
}
