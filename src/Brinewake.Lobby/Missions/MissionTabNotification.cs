namespace Brinewake.Lobby.Missions;

/// <summary>Marks a tab while the reward of any task or achievement waits.</summary>
public sealed class MissionTabNotification : Component
{
    [Shared("never changes")] static readonly LobbyEvents[] shows = [LobbyEvents.ShowAchievementsNotification, LobbyEvents.ShowMissionsNotification, LobbyEvents.ShowDailyTasksNotification];
    [Shared("never changes")] static readonly LobbyEvents[] hides = [LobbyEvents.HideAchievementsNotification, LobbyEvents.HideMissionsNotification, LobbyEvents.HideDailyTasksNotification];

    public required SceneObject notification;
    public SceneObject? notificationAnimation;

    public static bool IsWaiting(IEnumerable<MissionData> tasks) => tasks.Any(task => task is { isCompleted: true, isRewardClaimed: false });

    protected override void OnCreated()
    {
        Check();
        foreach (var told in shows) this.Listen(told, Show);
        foreach (var told in hides) this.Listen(told, Check);
    }

    void Check() => Mark(IsWaiting(UserProfile.DailyTasks) || IsWaiting(UserProfile.achievements ?? []));
    void Show() => Mark(true);

    void Mark(bool value)
    {
        notification.Active = value;
        if (notificationAnimation != null) notificationAnimation.Active = value;
    }
}
