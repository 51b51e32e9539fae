/*
 * Attacks a projectile with extra shots per reload, which are removed again on leaving.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class SeriesAttackProjectileState(AbstractProjectile target, AntiProjectileSeries ability) : AttackProjectileState(target)
{
    public override void OnEnter(Weapon weapon)
    {
        // Added before the base call, so that it sees the raised count.
        weapon.ModifyParameter(Parameter.ShotsPerReload, ability.ShotsIncrease);
        base.OnEnter(weapon);
    }

    public override void OnExit(Weapon weapon) => weapon.RemoveParameterModification(Parameter.ShotsPerReload, ability.ShotsIncrease);
}
