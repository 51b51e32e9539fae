/*
 * Throws copies of the bone templates from a sailor's position when the battle sends
 * ApplyPhysicsForce. OnApplyPhysicsForce places the copies and finds the direction away from the
 * source of the blow, and Impulse chooses strength and lift by the type of attack.
 */
namespace Brinewake.Battle.Spare;

/// <summary>Scatters a defeated sailor's parts in the direction of the blow: sideways for a shot, upwards for an explosion.</summary>
public sealed class SkullSpawnerWithForce : Component
{
    public Template<RigidBody>[] bonesPrefabs = [];
    public float sailorKillForce = 50, buckshotKillForce = 150, bombKillForce = 150, shipDestroyForce = 125, explosionKillForce = 150,
        jumpOverBoardForce = 125;

    protected override void OnCreated() => this.ListenInEachBattle(BattleEvents.ApplyPhysicsForce, OnApplyPhysicsForce);

    void OnApplyPhysicsForce(object? data)
    {
        // Events about anything but a sailor with a model are ignored.
        if (data is not ForceParameters { item: Crew { Model: { } model }, source: var source }) return;
        foreach (var bone in bonesPrefabs)
        {
            var body = bone.Copy(model.Object.Parent!);
            // The position must be set before the impulse, whose direction is measured from it.
            body.Object.WorldPosition = model.Object.WorldPosition;
            body.AddImpulse(Impulse(source.type, Numbers.Unit(body.Object.WorldPosition - source.position)));
        }
    }

    /// <summary>
    /// Of the unit vector away, only X and Z are used; height is either 0 or the full force. For
    /// away = (0.6, 0, 0.8), a sailor's shot of 50 gives (30, 0, 40), and a bomb of 150 gives (90,
    /// 150, 120). Types not listed get a force of just 1.
    /// </summary>
    Vector3 Impulse(AttackSourceType type, Vector3 away)
    {
        var (force, upwards) = type switch
        {
            AttackSourceType.Buckshot => (buckshotKillForce, false),
            AttackSourceType.Sailor => (sailorKillForce, false),
            AttackSourceType.Bomb => (bombKillForce, true),
            AttackSourceType.Mortar => (buckshotKillForce, true),
            AttackSourceType.ShipDestroy => (shipDestroyForce, true),
            AttackSourceType.Explosion => (explosionKillForce, true),
            AttackSourceType.JumpOverboard => (jumpOverBoardForce, true),
            _ => (1, false),
        };
        return force * new Vector3(away.X, upwards ? 1 : 0, away.Z);
    }
}
