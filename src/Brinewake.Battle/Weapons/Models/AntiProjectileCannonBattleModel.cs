/*
 * Shows the shots of a gun that fires at projectiles. OnWeaponFired sends its own projectile at
 * the target or, on a miss, towards a fake target ahead of the barrel. Hits return through onHit
 * to OnCannonballHit, which places the effect.
 */
namespace Brinewake.Battle.Weapons.Models;

/// <summary>The model of a gun that shoots down projectiles.</summary>
public sealed class AntiProjectileCannonBattleModel : WeaponBattleModel
{
    /// <summary>
    /// Makes a missed shot finish out of the camera. It has no state, so one instance serves all
    /// misses.
    /// </summary>
    sealed class FakeFinishExt : IFinishModeExtension { public FinishMode FinishMode => FinishMode.OutCamera; }

    public required SceneObject objectToVerticalRotation;
    readonly FakeFinishExt fakeTargetExt = new();

    public SceneObject ObjectToVerticalRotation => objectToVerticalRotation;

    protected override void OnWeaponFired(AbstractAttack attack)
    {
        if (attack is not AntiProjectileAttack shot) return;
        ShowShot();
        // Without a projectile nothing would raise onHit, so the hit is reported at once at the
        // target's position.
        if (CreateProjectile() is not { } projectile) OnCannonballHit(shot.target.Position, attack);
        else if (shot.isMiss) LaunchProjectileToFakeTarget(projectile, attack);
        else
        {
            // Receives the target's object and not a fixed point, since the target is itself in
            // flight.
            projectile.Launch(ShootPoint(), shot.target.Object, attack, true);
            projectile.onHit += OnCannonballHit;
        }
    }

    /// <summary>A point just in front of the barrel, since a missed shot only needs a direction.</summary>
    protected override SceneObject CreateFakeTarget(AbstractAttack attack) =>
        attack.targetShip.shipObject!.CreateFakeTarget(objectToVerticalRotation.WorldPosition + objectToVerticalRotation.Forward);

    protected override void LaunchProjectileToFakeTarget(AbstractProjectile projectile, AbstractAttack attack)
    {
        base.LaunchProjectileToFakeTarget(projectile, attack);
        projectile.AddExtension(fakeTargetExt);
    }

    /// <summary>
    /// Replaces the base handling: the effect appears only for a hit that is meant to destroy its
    /// target.
    /// </summary>
    protected override void OnCannonballHit(ProjectileHitData data)
    {
        if (data.attack is AntiProjectileAttack { isMiss: false, needDestroyTarget: true } && projectileHitEffect != null)
            ObjectPool.Spawn(projectileHitEffect, data.hitCoords, Quaternion.Identity);
    }
}
