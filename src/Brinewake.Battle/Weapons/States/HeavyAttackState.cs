/*
 * Runs an attack in which the cannonballs carry the heavy cannonball ability and each attack gains
 * its ship damage bonus.
 */
namespace Brinewake.Battle.Weapons.States;

public sealed class HeavyAttackState : AttackState
{
    HeavyCannonball ability = null!;

    public HeavyAttackState(List<AbstractItemNode> targets) : base(targets) { }
    public HeavyAttackState(List<GraphNode> targetNodes) : base(targetNodes) { }

    public override void OnEnter(Weapon weapon)
    {
        // Set before the base call, so that anything the base does on entering already finds the
        // ability. The weapon must have it.
        ability = weapon.GetBattleAbility<HeavyCannonball>()!;
        base.OnEnter(weapon);
    }

    protected override WeaponBattleAbility CheckCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) => ability;

    protected override CannonAttack CreateAttack(GraphNode? target, WeaponNode weaponNode, int cannonballIndex)
    {
        var attack = base.CreateAttack(target, weaponNode, cannonballIndex);
        attack.damageBonus += ability.GetShipBonusDamage();
        return attack;
    }
}
