/*
 * Leads an anti-projectile gun from target choice to aiming, and returns to idle if the target is
 * lost or the crew is gone.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Selects an enemy projectile in flight and turns towards it.</summary>
public sealed class RotationToProjectileState : AbstractWeaponState
{
    AbstractProjectile? target;
    bool rotationDone;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        rotationDone = TurningPart == null;
        target = ((AntiProjectileCannon)weapon).GetAttackTarget();
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (!target.Exists() || !target.IsLaunched || !weapon.HasCrew) return new IdleState();
        if (rotationDone) return new AimToProjectileState(target);
        // The position is read anew at each update, because the target is in flight.
        rotationDone = RotateToPosition(target.Position, deltaTime);
        return null;
    }
}
