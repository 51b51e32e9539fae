/*
 * Turns the task progress in an answer into notifications and profile updates. Apply calls
 * CheckTasksProgress before the request's own handler, so that handler already sees the new
 * progress. Tasks are grouped by kind, and a kind missing from the answer counts as empty.
 */
namespace Brinewake.Core.Server;

/// <summary>Handles the task progress reported in answers.</summary>
public sealed partial class ServerConnection
{
    static void CheckTasksProgress(BaseResponse response)
    {
        if (response.tasksProgress is not { } progress) return;
        ServerMissionData[] Moved(string kind) => progress.GetValueOrDefault(kind) ?? [];

        Announce(Moved("mission").Where(IsToCollect), GlobalEvents.AddMissionNotification, LobbyEvents.ShowMissionsNotification);
        Announce(Moved("achievement").Where(task => IsToCollect(task) && !task.isCompletionAlreadyShown), GlobalEvents.AddAchievementNotification,
            LobbyEvents.ShowAchievementsNotification);
        UserProfile.UpdateAchievements(Moved("achievement"));
        Announce(Moved("daily_task").Where(IsToCollect), GlobalEvents.AddDailyTaskNotification, LobbyEvents.ShowDailyTasksNotification);
        foreach (var task in Moved("daily_task")) UpdateDailyTasks(task);
        // The values are added, unlike those of daily tasks, which replace the old ones: 10 points
        // and two missions with values 3 and 5 give 18. Without a profile or an active event they
        // are dropped.
        if (UserProfile.Instance?.factionData is { IsFactionEventActive: true } faction)
            faction.points += Moved("faction_mission").Sum(task => task.value);
    }

    static bool IsToCollect(ServerMissionData task) => task.isCompleted && !task.isRewardClaimed;

    /// <summary>For each task, raises one event for its banner and one for the badges.</summary>
    static void Announce(IEnumerable<ServerMissionData> tasks, GlobalEvents each, LobbyEvents any)
    {
        foreach (var task in tasks)
        {
            GlobalEventManager.SendEvent(each, task.templateId);
            LobbyEventManager.SendEvent(any);
        }
    }

    static void UpdateDailyTasks(ServerMissionData moved)
    {
        // Changes the existing task objects in place, so code that holds them sees the progress. A
        // task the profile doesn't list is ignored.
        foreach (var task in UserProfile.DailyTasks.Where(task => task.templateId == moved.templateId))
            (task.isCompleted, task.isRewardClaimed, task.value) = (moved.isCompleted, moved.isRewardClaimed, moved.value);
    }
}
