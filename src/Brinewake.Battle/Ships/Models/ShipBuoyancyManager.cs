/*
 * Switches the rigid body between simulated and kinematic, passes the sinking value to the probes,
 * and stops the body one physics step after each enabling.
 */
namespace Brinewake.Battle.Ships.Models;

/// <summary>Enables and disables a ship's buoyancy, and lets a damaged hull float lower.</summary>
public sealed class ShipBuoyancyManager : Component
{
    BoatProbes boatProbes => field ??= Object.Get<BoatProbes>()!;
    RigidBody rb => field ??= Object.Get<RigidBody>()!;

    public RigidBody Rigidbody => rb;

    public void EnablePhysics() => rb.isKinematic = false;
    public void DisablePhysics() => rb.isKinematic = true;
    public void ChangeSinkingValue(float value) => boatProbes.ChangeSinkingValue(value);

    protected override void OnEnabled() => Run(ComeToRest(), Clock.Step);

    IEnumerator<Wait> ComeToRest()
    {
        // The step comes first, so that speed picked up during it is cleared too.
        yield return Wait.Step;
        rb.Velocity = rb.AngularVelocity = Vector3.Zero;
    }
}
