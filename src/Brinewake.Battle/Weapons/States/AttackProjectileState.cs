/*
 * Fires at projectiles in flight, one target for each shot of the attack. OnEnter fills the list
 * of targets, and Shoot takes the entry at repeatIndex, so the projectiles of one shot share a
 * target.
 */
namespace Brinewake.Battle.Weapons.States;

public class AttackProjectileState(AbstractProjectile target) : AbstractAttackState
{
    readonly List<AbstractProjectile?> targets = [target];

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        // The base call must come first, as it settles repeatCount. Each projectile is added
        // before the next is sought, so IsNearTargets measures against all chosen so far. A null
        // entry makes its shot a miss.
        for (var i = 1; i < repeatCount; i++) targets.Add(weapon.BattleLogic.TakeProjectile(weapon, IsNearTargets));
    }

    bool IsNearTargets(AbstractProjectile projectile)
    {
        foreach (var chosen in targets)
            if (chosen.Exists() && Vector3.Distance(chosen.Position, projectile.Position) <= GameParameters.antiProjectileTargetRadius) return true;
        return false;
    }

    protected override void Shoot(WeaponNode weaponNode, int cannonballIndex)
    {
        // Having no projectile to shoot at raises the miss counter just as a failed roll does.
        var projectile = weapon.WillHitTarget(0) ? targets[repeatIndex] : null;
        if (projectile == null) weapon.IncreaseMissCounter();
        else weapon.ResetMissCounter();
        Fire(new AntiProjectileAttack
        {
            owner = weaponNode,
            target = projectile!,
            targetShip = weapon.BattleLogic.OpponentOf(weaponNode.isPlayer),
            isMiss = projectile == null,
            needDestroyTarget = projectile != null,
        });
    }

    protected override void SelectShotTargets(Weapon weapon) { }
    protected override GraphNode? GetShotTarget(int shotIndex) => throw new NotSupportedException();
}
