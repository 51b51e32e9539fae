namespace Brinewake.Lobby.Raids;

/// <summary>An amulet's spell that lies around a whole ship, however large it is.</summary>
public sealed class AirShield : Component
{
    public required SceneObject effectTransform;
    public float additionalRadius;

    /// <summary>Effects are used again, and the next ship may be a larger one.</summary>
    protected override void OnEnabled()
    {
        if (Object.FindAbove<ShipObject>() is not { } ship) return;
        effectTransform.WorldPosition = ship.Collider.Object.WorldPosition;
        effectTransform.Scale = new(additionalRadius + MathF.Abs(ship.RightSideOffset.X) / 2);
    }
}
