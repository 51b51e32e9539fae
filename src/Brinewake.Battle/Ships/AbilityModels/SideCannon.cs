/*
 * Fires a gun at the other hull at random intervals until it is deactivated or the battle ends.
 * Activate stores the shared settings and starts the routines: Reload, which waits and calls
 * Shoot, and Aim for guns that turn. Each shot carries its attack, and damage and stunning follow
 * only when it hits. Activate must come first, since shooting and aiming read the settings.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>A gun in the hull. It reloads and fires by itself, and may stun sailors.</summary>
public sealed class SideCannon : Component
{
    /// <summary>Shared by all guns of a ship. Percentages refer to the target's hull and crew.</summary>
    public sealed class Settings
    {
        public required DataParameter damage, stunTargetsCount;
        public required FloatRange reloadTime;
        public required ShipObject targetShipModel;
        public required BattleGraph graph;
        public TargetFilter? targetFilter;
        public float stunTime;
        public int animationIndex;
    }

    public required SceneObject shootPoint, projectileHolder;
    public required Template<AbstractProjectile> projectile;
    public Template<SceneObject>? projectileHitEffect;
    public bool needRotateCannon;
    public required SceneObject cannonContainer;
    /// <summary>0 for no limit.</summary>
    public float maxRotationDegree;
    public Effect? shootEffect;
    public float targetYOffset;
    public required SideCannonAnimator animator;

    IAudioService? audioPlayer;
    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    Settings settings = null!;
    /// <summary>
    /// Shifts the aim along the target's length, so that guns with different values fire at
    /// different parts of the hull.
    /// </summary>
    int offsetMult;
    Routine? reloading, aiming;

    ShipObject Target => settings.targetShipModel;

    public void Activate(Settings settings, int offsetMult)
    {
        Show();
        (this.settings, this.offsetMult) = (settings, offsetMult);
        reloading = Run(Reload(), Clock.Step);
        if (needRotateCannon) aiming = Run(Aim());
        this.Listen(BattleEvents.BattleEnded, OnBattleEnded);
    }

    public void Deactivate(bool needHide)
    {
        // Either routine may be missing: both before activation, and aiming for a gun that does
        // not turn.
        reloading?.Stop();
        aiming?.Stop();
        // Hiding is final, because SideCannonAnimator ignores later states. At the end of the
        // battle the gun therefore only stops and stays visible.
        if (needHide) Hide();
    }

    public void Show() => animator.ChangeState(SideCannonAnimator.State.Show);
    public void Hide() => animator.ChangeState(SideCannonAnimator.State.Hide);

    void OnBattleEnded(object? result)
    {
        Deactivate(false);
        BattleEventManager.Unsubscribe(BattleEvents.BattleEnded, OnBattleEnded);
    }

    IEnumerator<Wait> Reload()
    {
        while (true)
        {
            // The wait comes before the shot, so the gun does not fire at the moment of
            // activation. A new time is drawn for each shot.
            yield return Wait.Seconds(settings.reloadTime.RandomValue);
            Shoot();
        }
    }

    void Shoot()
    {
        // The damage is worked out when the gun fires, not when the shot lands.
        var attack = new ShipFixedDamageAttack
        {
            damage = settings.damage.ShareOf(Target.Ship.TotalHp),
            damageType = DamageType.Cannonball,
            targetShip = Target.Ship,
        };
        var shot = ObjectPool.Spawn(projectile, shootPoint.WorldPosition, Quaternion.Identity, projectileHolder).Get<AbstractProjectile>()!;
        // The aim point is passed as an offset from the target's position, together with the
        // target object.
        shot.Launch(shootPoint.WorldPosition, Target.Object, AimPoint() - Target.Object.WorldPosition, attack, true);
        shot.onHit += OnHit;
        if (shootEffect != null)
        {
            shootEffect.Object.Active = true;
            shootEffect.Play();
        }
        animator.ChangeState(SideCannonAnimator.State.Shoot);
    }

    Vector3 AimCentre(float along) => Target.EquipmentGrid.Object.WorldPosition + Target.Object.Forward * along + Target.Object.Up * targetYOffset;

    Vector3 AimPoint()
    {
        var from = shootPoint.WorldPosition;
        // With an offsetMult of 2, shots aim between 1.5 and 2.5 along the hull, while Aim keeps
        // the gun itself turned towards 2.
        var direction = Numbers.Unit(AimCentre(offsetMult + World.Random.Engine.Range(-0.5f, 0.5f)) - from);
        // If the line misses the hull collider, the shot goes to the nearest upper edge of the
        // side facing this gun: left on an enemy ship, right on the player's.
        return Target.Collider.Sweep(from, direction, 1000) is { } way
            ? from + direction * way : HullAim.NearestEdge(HullAim.Side(Target, left: Target.Ship.IsEnemy), from);
    }

    void OnHit(Vector3 hitPosition, AbstractAttack attack)
    {
        // The attack is performed while the event data is built, so the damage is already done
        // when listeners hear of the hit.
        BattleEventManager.SendEvent(BattleEvents.ProjectileHit, new ProjectileHitData(attack, DamageManager.PerformeAttack(attack), hitPosition));
        audioPlayer?.Play("cannon_crush", hitPosition);
        if (projectileHitEffect != null) ObjectPool.Spawn(projectileHitEffect, hitPosition, Quaternion.Identity, Target.Object);
        StunCrew();
    }

    void StunCrew()
    {
        if (settings.stunTargetsCount.value == 0 || settings.stunTime == 0) return;
        // Takes nodes that belong to the target ship and are on it, which leaves out boarders in
        // either direction. Without a filter, all of these qualify.
        var candidates = settings.graph.GetItemNodes(node => node.isPlayer != Target.Ship.IsEnemy && node.CurrentNode.OnPlayerShip == node.isPlayer
            && settings.targetFilter?.CanBeAppliedTo(node.Item) != false);
        // Rounded up and capped: 25 percent of 5 candidates is 1.25, so 2 are drawn, while a count
        // above the number of candidates takes them all.
        var count = Math.Min(candidates.Count, (int)MathF.Ceiling(settings.stunTargetsCount.ShareOf(candidates.Count)));
        World.Random.Shared.Shuffle(candidates);
        foreach (var node in candidates.Take(count)) (node as CrewNode)?.crew.Stun(settings.stunTime, settings.animationIndex);
    }

    IEnumerator<Wait> Aim()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            // The two cross products remove the part of the direction that lies along the gun's up
            // axis, so it turns sideways without tilting. Against the player's ship the sign is
            // reversed, which makes the gun's forward axis point away from the target.
            var right = Vector3.Cross(cannonContainer.Up, Numbers.Unit(AimCentre(offsetMult) - cannonContainer.WorldPosition));
            if (!Target.Ship.IsEnemy) right = -right;
            var wanted = Turning.Along(Vector3.Cross(right, cannonContainer.Up), cannonContainer.Up);
            var yaw = Turning.Yaw(cannonContainer.Rotation);
            // Folds the angle into a deviation from the rest position, so that 350 degrees counts
            // as 10.
            if (yaw > 180) yaw = 360 - yaw;
            // With a limit of 30 and a deviation of 20, the gun may turn at most 10 degrees in
            // this frame; Math.Max keeps the allowance from becoming negative. Without a limit, it
            // takes the wanted direction at once.
            cannonContainer.WorldRotation = maxRotationDegree > 0
                ? Turning.Towards(cannonContainer.WorldRotation, wanted, Math.Max(0, maxRotationDegree - yaw)) : wanted;
        }
    }
}
