/*
 * Offers server events to daily tasks, achievements and faction missions, and collects those that
 * moved in lists kept per world. The lists grow until ClearComplitedTasks empties them, so they
 * must be cleared between operations or old progress is reported again. The Check methods fit a
 * loaded profile to the current tables: achievements keep their progress where their stage still
 * exists, while faction missions are built anew. ClaimReward picks the task list by type and
 * leaves the payout to the task itself.
 */
namespace Brinewake.Core.Missions;

/// <summary>Passes every event to the player's tasks. Those whose progress changes during an operation are listed in its answer.</summary>
public static partial class MissionsManager
{
    static readonly PerWorld<Moved> moved = new();

    /// <summary>
    /// These properties return the live lists, not copies, so adding to them changes what is
    /// reported.
    /// </summary>
    public static List<ServerMissionData> newProgressMissions => moved.Value.Missions;
    public static List<ServerMissionData> newProgressAchievements => moved.Value.Achievements;
    public static List<ServerMissionData> newProgressDailyTasks => moved.Value.DailyTasks;
    public static List<ServerMissionData> newProgressFactionMissions => moved.Value.FactionMissions;

    /// <summary>
    /// Empties the lists in place: whoever still holds a reference to one sees it become empty too,
    /// so the answer must be finished first.
    /// </summary>
    public static void ClearComplitedTasks()
    {
        foreach (var list in new[] { newProgressMissions, newProgressAchievements, newProgressDailyTasks, newProgressFactionMissions }) list.Clear();
    }

    sealed class Moved
    {
        public readonly List<ServerMissionData> Missions = [], Achievements = [], DailyTasks = [], FactionMissions = [];
    }

    // ---- handling events

    public static void HandleEvent(ServerEvent happened)
    {
        // Events without player data concern no profile and are ignored.
        if (happened.playerData is not { } data) return;
        MoveDailyTasks(happened, data);
        foreach (var achievement in data.achievements ?? [])
            if (achievement.Handle(happened)) Report(achievement);
        MoveFactionMissions(happened, data);
    }

    /// <summary>
    /// Does nothing until the player has the daily tasks function, even if the profile already
    /// holds tasks.
    /// </summary>
    static void MoveDailyTasks(ServerEvent happened, SimulatorProfileContainer data)
    {
        if (!data.profile.IsFunctionAvailable(Functions.DailyTasks)) return;
        var isAnyComplete = false;
        foreach (var task in data.dailyTasks?.tasks ?? [])
        {
            if (!task.Handle(happened)) continue;
            // Adds an entry at each change, whereas Report replaces the earlier entry of an
            // achievement.
            newProgressDailyTasks.Add(task.ToServerMissionData());
            isAnyComplete |= task.IsCompleted;
        }
        // Sent once, however many tasks this event completed, and only after the loop, so its
        // handlers do not run while tasks are still being processed.
        if (isAnyComplete) ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.CompleteDailyTask);
    }

    /// <summary>An answer contains each stage once, in its latest state.</summary>
    static void Report(Achievement achievement)
    {
        var known = newProgressAchievements.FindIndex(data => data.templateId == achievement.ShownId);
        if (known >= 0) newProgressAchievements[known] = achievement.ToServerMissionData();
        else newProgressAchievements.Add(achievement.ToServerMissionData());
    }

    /// <summary>
    /// Moves missions only while a faction event is active; otherwise neither progress nor points
    /// change.
    /// </summary>
    static void MoveFactionMissions(ServerEvent happened, SimulatorProfileContainer data)
    {
        if (data.profile.factionData is not { IsFactionEventActive: true } faction) return;
        foreach (var mission in data.factionMissions ?? [])
        {
            if (!mission.Handle(happened)) continue;
            // Added at each change that Handle reports, so EarnedPoints must hold the points of
            // this step; a running total would be counted repeatedly.
            faction.points += mission.EarnedPoints;
            newProgressFactionMissions.Add(mission.ToServerMissionData());
        }
    }

    // ---- loading a profile: the tables may have changed since

    public static void CheckAchievements(SimulatorProfileContainer data) => data.achievements =
    [
        .. AchievementTemplateList.GetBaseAchievements()
            .Select(template => Restore(data.achievements, template.id) ?? new Achievement(template, data.profile.level)),
    ];

    /// <summary>Null if the player's stage no longer exists.</summary>
    static Achievement? Restore(Achievement[]? known, string id)
    {
        var stored = known?.FirstOrDefault(achievement => achievement.TemplateId == id);
        // For an unknown achievement the stage id is null and the lookup has to fail, which is
        // what allows stored to be used without a check below. On null, CheckAchievements starts
        // the achievement afresh.
        if (!AchievementTemplateList.TryGetValue(stored?.CurrentStageId, out var stage)) return null;
        stored!.Initialize(stage);
        // Comes after Initialize, so that it works with the stage as the tables now define it.
        stored.GoOn();
        return stored;
    }

    /// <summary>
    /// Replaces the stored missions with new ones from the templates; without an active event the
    /// stored array is left alone.
    /// </summary>
    public static void CheckFactionMissions(SimulatorProfileContainer data)
    {
        if (data.profile.factionData is not { IsFactionEventActive: true, factionEventId: { } recordId }) return;
        // The profile's factionEventId is the id of a schedule row; the eventId in that row is
        // what selects the missions.
        var missions = FactionMissionTemplateList.GetMissionsForEvent(ShortEventsScheduleTemplateList.Get(recordId).eventId);
        data.factionMissions = [.. (missions ?? []).Select(template => new FactionMission(template))];
    }

    /// <summary>
    /// Discards the stored missions with their progress and creates one per template at the
    /// player's present level.
    /// </summary>
    public static void ResetMissions(SimulatorProfileContainer data) =>
        data.missions = [.. MissionTemplateList.Iterator.Select(template => new Mission(template, data.profile.level))];

    // ---- rewards

    /// <summary>Null if there is no reward to claim.</summary>
    public static ServerReward? ClaimReward(SimulatorProfileContainer data, string templateId, TaskType type) => type switch
    {
        TaskType.Mission => Claim(data.missions, templateId, data.profile, null),
        TaskType.Achievement => Claim(data.achievements, templateId, data.profile, newProgressAchievements),
        TaskType.DailyTask => Claim(data.dailyTasks?.tasks, templateId, data.profile, newProgressDailyTasks),
        _ => null,
    };

    static ServerReward? Claim(IEnumerable<AbstractMission>? tasks, string templateId, ServerProfileData profile, List<ServerMissionData>? report)
    {
        // Readiness is part of the search, so a task with the same id but no reward ready is
        // passed over.
        var task = tasks?.FirstOrDefault(task => task.ShownId == templateId && task.IsRewardReady);
        var reward = task?.ClaimReward(profile);
        // Converted after claiming, so the reported entry reflects the claim. Missions pass no
        // list and are not reported.
        if (reward != null) report?.Add(task!.ToServerMissionData());
        return reward;
    }

    /// <summary>
    /// A missing day or task array gives null, which compares as false.
    /// </summary>
    public static bool HasUnclaimedRewardsForDailyTask(SimulatorProfileContainer data) =>
        data.dailyTasks?.tasks?.Any(task => task.IsRewardReady) == true;
}
