/*
 * Stores the daily tasks, achievements and league data the server sends, and tells whether a
 * reward is waiting. Lists arrive whole through the OnGet methods and replace the old ones, while
 * UpdateAchievements changes single entries of a list already received.
 */
namespace Brinewake.Core.Profile;

/// <summary>Daily tasks, achievements and the league.</summary>
public sealed partial class UserProfileStore
{
    public void OnGetDailyTasks(DailyTaskData[] tasks, DailyTasksMilestoneData[] milestones, long newExpirationTime)
    {
        RefreshTimeDailyTasks = newExpirationTime;
        (DailyTasks, DailyTasksMilestones) = (tasks, milestones);
    }

    public void RefreshDailyTasks() => ServerConnection.GetDailyTask(OnGetDailyTasks);
    public bool IsAnyDailtyTaskRewardAvailable() => DailyTasks.Any(task => task.IsRewardAvailable());

    public void OnGetAchievements(MissionData[] list) => achievements = list;
    public bool IsAnyAchievementRewardAvailable() => achievements?.Any(achievement => achievement.IsRewardAvailable()) == true;

    /// <summary>Each stage of an achievement has its own row, so records are matched by their base.</summary>
    public void UpdateAchievements(IEnumerable<ServerMissionData> records)
    {
        // Changes that arrive before the first full list are dropped, as there is nothing to
        // update.
        if (achievements is not { } known) return;
        foreach (var record in records)
        {
            // If stages 1 and 2 share a base, a record for stage 2 takes the place of stage 1.
            // Records without a match are ignored.
            var index = Array.FindIndex(known, achievement => BaseId(achievement.templateId) == BaseId(record.templateId));
            if (index >= 0) known[index] = ServerDataConverter.ConvertMissionData(record);
        }
    }

    static string? BaseId(string? achievementId) => AchievementTemplateList.Get(achievementId!)?.BaseId;

    public void OnSkirmishLeagueReceived((SkirmishLeagueData? League, List<string> Completed) data) =>
        (SkirmishLeagueData, SkirmishLeaguesCompleted) = data;
}
