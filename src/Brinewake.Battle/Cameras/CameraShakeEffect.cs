/*
 * Writes the offset from a mutable Roaming struct to the container's position on every frame; the
 * field must not become readonly, or its progress would be lost.
 */
namespace Brinewake.Battle.Cameras;

/// <summary>Moves the camera's container around its origin.</summary>
public sealed class CameraShakeEffect : Component
{
    public required SceneObject roamContainer;
    public float roamingDuration = 2, roamingRadius = 2;
    Roaming roaming;

    protected override void OnFrame(float seconds) => roamContainer.Position = roaming.Advance(World, seconds, roamingDuration, roamingRadius);
}
