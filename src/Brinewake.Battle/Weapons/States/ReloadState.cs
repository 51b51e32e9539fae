namespace Brinewake.Battle.Weapons.States;

/// <summary>Reloads step by step through the work of the crew. The progress is lost if they leave, but not while they are still on their way.</summary>
public sealed class ReloadState : AbstractWeaponState
{
    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        weaponNode.ChangeState(WeaponState.Reloading);
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (weapon.IsDestroyed) return new IdleState();
        var info = weapon.CalcGunnersInfo();
        if (info.crewCountForReload > 0 || !GameParameters.cannonCrewRequired)
        {
            weapon.Reload(info.reloadPerTact);
            return weapon.CanShoot ? weapon.GetRotationState() : null;
        }
        if (weapon.IsBeingLoaded && !weapon.HasAbility(WeaponAbilityType.EffortsFreeze)) weapon.ResetReloadTimer();
        return new IdleState();
    }
}
