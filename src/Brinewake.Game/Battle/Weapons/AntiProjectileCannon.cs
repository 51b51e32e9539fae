/*
 * Supplies the states and the target for a gun that aims at projectiles instead of ships.
 */
namespace Brinewake.Battle.Weapons;

/// <summary>Shoots enemy shots out of the air.</summary>
public sealed class AntiProjectileCannon(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public override AbstractWeaponState GetRotationState() => new WeaponStates.RotationToProjectileState();
    /// <summary>
    /// Null when there is no projectile to take.
    /// </summary>
    public AbstractProjectile? GetAttackTarget() => BattleLogic.TakeProjectile(this, null);

    /// <summary>
    /// A series needs both the ability and a successful TryApply; otherwise a single shot is fired.
    /// </summary>
    public AbstractWeaponState GetAttackState(AbstractProjectile projectile) =>
        GetAbility(WeaponAbilityType.AntiProjectileSeries) is AntiProjectileSeries series && series.TryApply()
            ? new WeaponStates.SeriesAttackProjectileState(projectile, series) : new WeaponStates.AttackProjectileState(projectile);
}
