namespace Brinewake.Lobby.Missions;

/// <summary>Marks the way to the daily tasks while a reward waits there.</summary>
public sealed class DailyTasksButton : Component
{
    public required SceneObject notification;

    protected override void OnCreated()
    {
        notification.Active = MissionTabNotification.IsWaiting(UserProfile.DailyTasks);
        LobbyEventManager.Subscribe(LobbyEvents.ShowDailyTasksNotification, Show);
        LobbyEventManager.Subscribe(LobbyEvents.HideDailyTasksNotification, Hide);
    }

    protected override void OnDestroyed()
    {
        LobbyEventManager.Unsubscribe(LobbyEvents.ShowDailyTasksNotification, Show);
        LobbyEventManager.Unsubscribe(LobbyEvents.HideDailyTasksNotification, Hide);
    }

    void Show() => notification.Active = true;
    void Hide() => notification.Active = false;
}
