namespace Brinewake.Battle.Spare;

/// <summary>Moves a container slightly, so that a ship never lies quite still.</summary>
public sealed class ShipRoamingEffect : Component
{
    public required SceneObject roamContainer;
    public float roamingDuration = 2, roamingRadius = 2;
    Roaming roaming;

    protected override void OnFrame(float seconds) => roamContainer.Position = roaming.Advance(World, seconds, roamingDuration, roamingRadius);
}
