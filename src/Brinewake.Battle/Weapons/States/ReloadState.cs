namespace Brinewake.Battle.Weapons.States;

/// <summary>Reloads by the effort of the crew, step by step. When they leave, the effort is lost.</summary>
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
        if (!weapon.HasAbility(WeaponAbilityType.EffortsFreeze)) weapon.ResetReloadTimer();
        return new IdleState();
    }
}
