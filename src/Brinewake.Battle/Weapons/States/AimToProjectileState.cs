/*
 * Follows a flying projectile with the gun until the aiming time is over, then hands it to the
 * attack state of an AntiProjectileCannon. The state falls back to IdleState if the projectile is
 * gone or no longer launched, or if nobody serves the gun.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class AimToProjectileState(AbstractProjectile target) : AbstractWeaponState
{
    SceneObject? objectForVerticalRotation;
    float aimTimer;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        aimTimer = weapon.AimTime;
        // Stays null for other models, and the barrel is then not raised.
        objectForVerticalRotation = (weapon.Model as AntiProjectileCannonBattleModel)?.ObjectToVerticalRotation;
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (!target.Exists() || !target.IsLaunched || weapon.CalcGunnersInfo().totalCrewCount == 0) return new IdleState();
        if (--aimTimer <= 0) return ((AntiProjectileCannon)weapon).GetAttackState(target);
        RotateToPosition(target.Position, deltaTime);
        if (objectForVerticalRotation.Exists()) RaiseBarrel(objectForVerticalRotation);
        return null;
    }

    /// <summary>Turns the barrel so that it points at the projectile when the aiming ends. Only the pitch is applied to the barrel itself.</summary>
    void RaiseBarrel(SceneObject barrel)
    {
        var goal = Turning.Along(target.Position - barrel.WorldPosition);
        // The share grows as the steps run out: with an AimTime of 4 it is 1/4, 1/3 and 1/2 of the
        // turn still left.
        barrel.WorldRotation = Quaternion.Slerp(barrel.WorldRotation, goal, 1 / (aimTimer + 1));
        // Yaw and roll are cleared because RotateToPosition already turns the gun sideways.
        barrel.Angles = new(Turning.Angles(barrel.Rotation).X, 0, 0);
    }
}
