/*
 * Counts from the user profile at each call and stores nothing, so callers announce or show the
 * number again after a change.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>Counts the rewards that can be collected now, for the badges.</summary>
static class CollectableRewards
{
    public static int OfToday =>
        UserProfile.HasFunction(Functions.DailyTasks)
            ? UserProfile.DailyTasks.Count(task => task.IsRewardAvailable()) + UserProfile.DailyTasksMilestones.Count(IsCollectable) : 0;
    /// <summary>
    /// Gives 0 until the achievements have been loaded.
    /// </summary>
    public static int OfAchievements =>
        UserProfile.HasFunction(Functions.Achievements) ? UserProfile.achievements?.Count(task => task.IsRewardAvailable()) ?? 0 : 0;

    public static void AnnounceToday() =>
        LobbyEventManager.SendEvent(OfToday > 0 ? LobbyEvents.ShowDailyTasksNotification : LobbyEvents.HideDailyTasksNotification);

    /// <summary>
    /// Reaching the points exactly is enough, but the milestone must also have been made available.
    /// </summary>
    public static bool IsCollectable(DailyTasksMilestoneData milestone) =>
        milestone is { IsAvailable: true, IsRewardClaimed: false } && UserProfile.Instance.dailyTaskPoints >= milestone.PointsToEarn;
}
