/*
 * Plays one jet of fire and turns contact with its box into damage. Play binds an attack, hangs
 * clippingPlane on the target and starts the particles; after that OnStep moves hitBox and counts
 * down jetTimer. Damage comes from OnCollide when the box touches a model, or from ReachTarget if
 * the time runs out before any hit. Once the particles stop, the box leaves the nozzle, and End
 * destroys the object when fading is used up, so an instance serves one Play.
 */
namespace Brinewake.Battle.Weapons.Models;

/// <summary>
/// The jet of a flamethrower. A box grows along it at the speed of the fire and damages what it touches. The attack lands no later than the jet would
/// need to reach its target.
/// </summary>
public sealed class FlamethrowerFire : Component
{
    const float LastParticle = 0.6f;

    public required Effect particle;
    public required BoxVolume hitBox;
    public required AttackCollisionDetector collisionDetector;
    /// <summary>Marks the end of the jet.</summary>
    public required SceneObject clippingPlane;
    public float angularSpeed = 20;

    SceneObject? clippingPlaneParentBackup;
    FlamethrowerAttack? attack;
    AbstractItemNode finalTarget = null!;
    /// <summary>
    /// A damageDepthLimit below zero means no limit, and fading runs down only while the particles
    /// are stopped.
    /// </summary>
    float speed, prevDistance, jetTimer, damageDepthLimit = -1, fading;
    bool reachTarget, damageAll, attackApplied;

    public event Action? onTargetReached;
    public event Action? onHitFinalTarget;

    float Distance => Vector3.Distance(Object.WorldPosition, clippingPlane.WorldPosition);

    public void Play(FlamethrowerAttack attack)
    {
        clippingPlaneParentBackup = clippingPlane.Parent;
        this.attack = attack;
        finalTarget = attack.target!;
        // The plane must hang on the target before Distance is read: 12 units at speed 6 give a
        // jetTimer of 2 seconds. Later moves of the plane leave the timer as it is.
        ChangeClippingPlaneHolder(finalTarget);
        var weapon = (Flamethrower)attack.weaponNode.weapon;
        (damageAll, speed, fading) = (weapon.DamageAll, weapon.FireSpeed, LastParticle);
        jetTimer = Distance / speed;
        ResetClippingBox();
        particle.Play();
        collisionDetector.onCollide += OnCollide;
    }

    public void Stop() => particle.Stop();

    public void ResetClippingBox() => (hitBox.Size, hitBox.Centre) = (hitBox.Size with { Z = 0 }, Vector3.Zero);

    public void ChangeClippingPlaneHolder(AbstractItemNode itemNode) => Hold(itemNode.Item.Model!.Object, Vector3.Zero);

    /// <summary>Moves the jet to another part of a deck.</summary>
    public void ChangeClippingPlaneHolder(GraphNode graphNode)
    {
        Hold(graphNode.Anchor, Vector3.Zero);
        clippingPlane.WorldPosition = graphNode.Position;
    }

    void Hold(SceneObject holder, Vector3 position)
    {
        clippingPlane.MoveTo(holder);
        clippingPlane.Position = position;
    }

    protected override void OnStep(float seconds)
    {
        if (attack == null) return;
        if (!clippingPlane.Exists() || !particle.Playing && (fading -= seconds) <= 0)
        {
            End();
            return;
        }
        MoveHitBox(seconds);
        if (!reachTarget && (jetTimer -= seconds) <= 0) ReachTarget();
    }

    void MoveHitBox(float seconds)
    {
        var (distance, length, way) = (Distance, hitBox.Size.Z, seconds * speed);
        // While the fire burns, the box grows from the nozzle. If it stops after reaching the
        // target, the box shrinks towards the far end and also loses what the distance lost:
        // length 10, way 0.5 and a distance falling from 10 to 9 leave 8.5. If it stops earlier,
        // the box flies on at its last length.
        if (particle.Playing) SetBox(Math.Clamp(length + way, 0, distance), fromNozzle: true, distance);
        else if (reachTarget) SetBox(Math.Clamp(length - way - (prevDistance - distance), 0, distance), fromNozzle: false, distance);
        else
        {
            hitBox.Centre += way * Vector3.UnitZ;
            if (finalTarget.Item.Model is { } model)
                Object.WorldRotation = Turning.Towards(Object.WorldRotation, Turning.Along(model.Object.WorldPosition - Object.WorldPosition),
                    angularSpeed * seconds);
        }
        prevDistance = distance;
    }

    void SetBox(float length, bool fromNozzle, float distance)
    {
        hitBox.Size = hitBox.Size with { Z = length };
        // Measured from the nozzle, the box covers 0 to length, or it ends at the plane: length 4
        // at distance 10 gives centre 8, which covers 6 to 10.
        hitBox.Centre = hitBox.Centre with { Z = fromNozzle ? length / 2 : distance - length / 2 };
    }

    void OnCollide(EquipmentVisualizationModel model)
    {
        if (attack == null || !model.HasItem || model.AbstractItem.GraphNode is not { } node) return;
        if (node != finalTarget && !(damageAll && node.isPlayer == finalTarget.isPlayer)) return;
        // Once the target is reached, nodes in deeper columns are spared: with a limit of 3,
        // columns 3 and -3 are still hit, but 4 is not.
        if (damageDepthLimit >= 0 && MathF.Abs(node.CurrentNode.coords.X) > damageDepthLimit) return;
        attack.target = node;
        PerformAttack();
    }

    void PerformAttack()
    {
        attackApplied = true;
        var result = DamageManager.PerformeAttack(attack!);
        // Hits on other nodes under damageAll do their damage but raise neither the event nor
        // onHitFinalTarget.
        if (attack!.target != finalTarget) return;
        BattleEventManager.SendEvent(BattleEvents.ProjectileHit,
            new ProjectileHitData(attack, result, finalTarget.Item.Model!.AimTargetPoint.WorldPosition));
        onHitFinalTarget?.Invoke();
    }

    void ReachTarget()
    {
        if (BattleLogic.Instance.IsBattleEnded) return;
        if (!attackApplied) PerformAttack();
        reachTarget = true;
        damageDepthLimit = MathF.Abs(finalTarget.CurrentNode.coords.X);
        onTargetReached?.Invoke();
    }

    void End()
    {
        // With no attack set, OnStep and OnCollide return at once.
        attack = null;
        collisionDetector.onCollide -= OnCollide;
        if (clippingPlane.Exists() && clippingPlaneParentBackup.Exists()) clippingPlane.MoveTo(clippingPlaneParentBackup);
        Object.Destroy();
    }
}
