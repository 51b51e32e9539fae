namespace Brinewake.Lobby.Missions;

/// <summary>Marks the way to the daily tasks while a reward waits there.</summary>
public sealed class DailyTasksButton : Component
{
    public required SceneObject notification;

    protected override void OnCreated()
    {
        notification.Active = MissionTabNotification.IsWaiting(UserProfile.DailyTasks);
        this.Listen(LobbyEvents.ShowDailyTasksNotification, Show);
        this.Listen(LobbyEvents.HideDailyTasksNotification, Hide);
    }

    void Show() => notification.Active = true;
    void Hide() => notification.Active = false;
}
