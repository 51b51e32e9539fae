/*
 * Attacks with the pierce ability on the cannonballs and keeps the given target, where other
 * attack states may check for obstacles.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Shots that no obstacle can stop.</summary>
public sealed class ShieldPierceAttackState(List<AbstractItemNode> targets) : AttackState(targets)
{
    protected override WeaponBattleAbility? CheckBaseCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) =>
        weapon.GetBattleAbility<MachinegunPierce>();

    protected override AbstractItemNode StraightAttackTargetCheck(Weapon weapon, AbstractItemNode target) => target;
}
