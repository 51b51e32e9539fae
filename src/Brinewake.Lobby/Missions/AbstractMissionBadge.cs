namespace Brinewake.Lobby.Missions;

/// <summary>A badge with the number of rewards that can be collected.</summary>
public abstract class AbstractMissionBadge : Component
{
    public required SceneObject notification;

    protected abstract int Count { get; }

    protected override void OnEnabled() => this.KeepShowing(Check);

    void Check()
    {
        var count = Count;
        notification.Active = count > 0;
        notification.Find<Text>()?.Value = $"{count}";
    }
}
