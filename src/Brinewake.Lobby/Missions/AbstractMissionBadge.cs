namespace Brinewake.Lobby.Missions;

/// <summary>A badge with the number of rewards that can be collected.</summary>
public abstract class AbstractMissionBadge : Component
{
    [Shared("never changes")]
    static readonly LobbyEvents[] changes =
    [
        LobbyEvents.ShowAchievementsNotification, LobbyEvents.ShowMissionsNotification, LobbyEvents.ShowDailyTasksNotification,
        LobbyEvents.HideAchievementsNotification, LobbyEvents.HideMissionsNotification, LobbyEvents.HideDailyTasksNotification,
    ];

    public required SceneObject notification;

    protected abstract int Count { get; }

    protected override void OnCreated()
    {
        foreach (var change in changes) this.Listen(change, Check);
        this.Listen(GlobalEvents.DailyTaskPointsEarned, Check);
        this.Listen(GlobalEvents.PlayerFunctionsChanged, Check);
    }

    protected override void OnEnabled() => Check();

    void Check()
    {
        var count = Count;
        notification.Active = count > 0;
        notification.Find<Text>()?.Value = $"{count}";
    }
}
