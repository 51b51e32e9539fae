/*
 * Shows one enemy as active, locked or done and marks the stronger types with a crown. It does not
 * know its place on the route: a click is only passed on, and the subscriber adds the index.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>An enemy on the convoy's route.</summary>
public sealed class RaidMapMarker : Component
{
    public enum State { Active, Locked, Done }

    const float ActiveScale = 1.25f;

    public required Image shipIcon;
    /// <summary>Objects shown only in the state of the same name.</summary>
    public SceneObject[] active = [], locked = [], done = [];
    /// <summary>Smaller for a mini-boss.</summary>
    public required SceneObject crown;

    public event Action? onClick;

    public void Init(RaidEnemyType type, ShipTemplate ship, State state)
    {
        crown.Active = type != RaidEnemyType.Common;
        // Other types keep the scale that the crown already has.
        if (type == RaidEnemyType.MiniBoss) crown.Scale = new(0.7f, 0.7f, 1);
        shipIcon.ShowIcon(ship);
        ChangeState(state);
    }

    public void ChangeState(State state)
    {
        // Each object follows its own list, so the lists of the two other states are hidden in the
        // same pass.
        foreach (var (objects, shown) in new[] { (active, State.Active), (locked, State.Locked), (done, State.Done) })
            foreach (var thing in objects) thing.Active = state == shown;
        shipIcon.Grey = state == State.Done ? 1 : 0;
        // Set in both cases, so that a marker leaving the active state shrinks back.
        Object.Scale = state == State.Active ? new(ActiveScale, ActiveScale, 1) : Vector3.One;
    }

    public void OnClick() => onClick?.Invoke();
}
