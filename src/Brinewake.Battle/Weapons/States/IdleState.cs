/*
 * Rests a gun between actions: without a required crew it stays here, otherwise the next update
 * starts rotation if it is loaded, or reloading.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class IdleState : AbstractWeaponState
{
    bool LacksCrew => GameParameters.cannonCrewRequired && weapon.CalcGunnersInfo().totalCrewCount < 1;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        if (!weapon.IsDestroyed && LacksCrew) weaponNode.ChangeState(WeaponState.NoCrew);
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        // Null means no change of state.
        if (weapon.IsDestroyed || LacksCrew) return null;
        return weapon.CanShoot ? weapon.GetRotationState() : new ReloadState();
    }
}
