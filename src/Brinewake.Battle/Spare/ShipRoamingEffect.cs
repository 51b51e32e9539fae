namespace Brinewake.Battle.Spare;

/// <summary>Lets a container drift, so that a ship never lies quite still.</summary>
public sealed class ShipRoamingEffect : Component
{
    public required SceneObject roamContainer;
    public float roamingDuration = 2, roamingRadius = 2;
    Roaming roaming;

    protected override void OnFrame(float seconds) => roamContainer.Position = roaming.Advance(World, seconds, roamingDuration, roamingRadius);
}
