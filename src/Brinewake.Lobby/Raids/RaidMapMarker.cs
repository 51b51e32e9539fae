namespace Brinewake.Lobby.Raids;

/// <summary>One enemy on the way of the convoy.</summary>
public sealed class RaidMapMarker : Component
{
    public enum State { Active, Locked, Done }

    const float ActiveScale = 1.25f;

    public required Image shipIcon;
    /// <summary>Seen in the state of that name only.</summary>
    public SceneObject[] active = [], locked = [], done = [];
    /// <summary>A mini-boss wears it small.</summary>
    public required SceneObject crown;

    public event Action? onClick;

    public void Init(RaidEnemyType type, ShipTemplate ship, State state)
    {
        crown.Active = type != RaidEnemyType.Common;
        if (type == RaidEnemyType.MiniBoss) crown.Scale = new(0.7f, 0.7f, 1);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ship, sprite => { if (this.Exists()) shipIcon.Sprite = sprite; });
        ChangeState(state);
    }

    public void ChangeState(State state)
    {
        foreach (var (objects, shown) in new[] { (active, State.Active), (locked, State.Locked), (done, State.Done) })
            foreach (var thing in objects) thing.Active = state == shown;
        shipIcon.Grey = state == State.Done ? 1 : 0;
        Object.Scale = state == State.Active ? new(ActiveScale, ActiveScale, 1) : Vector3.One;
    }

    public void OnClick() => onClick?.Invoke();
}
