/*
 * Moves the sailor's rigid bodies by velocities it computes itself. OnStarted collects the bodies,
 * and the length of the velocity array then limits how many of them OnStep moves. Bodies above the
 * water line are skipped.
 */
namespace Brinewake.Battle.Crews.Models;

/// <summary>Lets sailors who went overboard float in the water.</summary>
public sealed class SailorSwimming : Component
{
    const float OceanHeightOffset = 0.4f;
    const int MostBodies = 6;

    public RigidBody[] rigidbodies = [];
    public float waterDrag = 1, buoyancy = 1.3f;
    /// <summary>Shown in the water: the splash of the fall, then foam.</summary>
    public Effect? splash, foam;
    Vector3[] velocities = [];
    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnStarted()
    {
        if (rigidbodies.Length == 0) rigidbodies = [.. Object.FindAll<RigidBody>()];
        velocities = new Vector3[Math.Min(rigidbodies.Length, MostBodies)];
    }

    protected override void OnStep(float seconds)
    {
        for (var i = 0; i < velocities.Length; i++)
        {
            var depth = Math.Clamp(OceanHeightOffset - rigidbodies[i].Object.WorldPosition.Y, 0, 1);
            if (depth <= 0) continue;
            // A velocity of exactly zero marks a body the water has not moved yet, so the effects
            // start per body, not per sailor.
            if (velocities[i] == Vector3.Zero) FallIn();
            velocities[i] *= 1 - depth * waterDrag * seconds;
            // With a buoyancy of 1.3 the pull cancels out at a depth of 1 / 1.3, about 0.77.
            // Deeper than that its sign flips.
            velocities[i] -= Vector3.UnitY * (RigidBody.Gravity * seconds * (1 - buoyancy * depth));
            rigidbodies[i].Velocity = velocities[i];
        }
    }

    void FallIn()
    {
        audioPlayer?.Play("effect_hit_water", Object.WorldPosition);
        splash?.Play();
        foam?.Play();
    }
}
