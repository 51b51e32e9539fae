namespace Brinewake.Lobby.Raids;

/// <summary>The visual effect of an amulet that surrounds a whole ship of any size.</summary>
public sealed class AirShield : Component
{
    public required SceneObject effectTransform;
    public float additionalRadius;

    /// <summary>Effects are pooled, so the next ship may have another size.</summary>
    protected override void OnEnabled()
    {
        if (Object.FindAbove<ShipObject>() is not { } ship) return;
        effectTransform.WorldPosition = ship.Collider.Object.WorldPosition;
        effectTransform.Scale = new(additionalRadius + MathF.Abs(ship.RightSideOffset.X) / 2);
    }
}
