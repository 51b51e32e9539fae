namespace Brinewake.Battle.Crews.Models;

/// <summary>Whoever goes overboard bobs in the water.</summary>
public sealed class SailorSwimming : Component
{
    const float OceanHeightOffset = 0.4f;
    const int MostBodies = 6;

    public RigidBody[] rigidbodies = [];
    public float waterDrag = 1, buoyancy = 1.3f;
    Vector3[] velocities = [];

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
            velocities[i] *= 1 - depth * waterDrag * seconds;
            velocities[i] -= Vector3.UnitY * (RigidBody.Gravity * seconds * (1 - buoyancy * depth));
            rigidbodies[i].Velocity = velocities[i];
        }
    }
}
