/*
 * Points the gun's states at projectiles: GetAttackTarget takes one from the battle logic, and
 * GetAttackState chooses between a series and a single attack.
 */
namespace Brinewake.Battle.Weapons;

/// <summary>A gun that shoots down enemy projectiles.</summary>
public sealed class AntiProjectileCannon(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public override AbstractWeaponState GetRotationState() => new States.RotationToProjectileState();
    public AbstractProjectile? GetAttackTarget() => BattleLogic.TakeProjectile(this, null);

    /// <summary>
    /// Each call asks the series counter, so call it once per attack.
    /// </summary>
    public AbstractWeaponState GetAttackState(AbstractProjectile projectile) =>
        GetBattleAbility<AntiProjectileSeries>() is { } series && series.TryApply()
            ? new States.SeriesAttackProjectileState(projectile, series) : new States.AttackProjectileState(projectile);
}
