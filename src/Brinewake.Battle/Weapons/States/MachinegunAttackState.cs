/*
 * Fires bullets whose targets are settled one by one in Shoot, where the hit roll, the switch to a
 * second target and the hit on a neighbour are decided. The pierce ability is looked up on
 * entering, goes to the bullets and lets straight ones keep their target without an obstacle
 * check.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Each bullet chooses its own target. A miss may still hit something beside it.</summary>
public sealed class MachinegunAttackState(List<AbstractItemNode> targets) : AttackState(targets)
{
    MachinegunPierce? pierceAbility;

    public override void OnEnter(Weapon weapon)
    {
        pierceAbility = weapon.GetBattleAbility<MachinegunPierce>();
        base.OnEnter(weapon);
    }

    /// <summary>
    /// Left empty because Shoot picks the target for each bullet.
    /// </summary>
    protected override void SelectShotTargets(Weapon weapon) { }

    protected override void Shoot(WeaponNode weaponNode, int cannonballIndex)
    {
        var target = ChooseTarget((Machinegun)weaponNode.weapon);
        var attack = CreateAttack(target?.CurrentNode, weaponNode, cannonballIndex);
        // CreateAttack receives only a node, so the item itself is added here.
        if (attack is MachinegunAttack burst) burst.target = target;
        BattleEventManager.SendEvent(BattleEvents.WeaponFired, attack);
    }

    AbstractItemNode? ChooseTarget(Machinegun gun)
    {
        if (targets!.Count == 0) return null;
        AbstractItemNode? target;
        if (gun.WillHitTarget(accuracyBonus)) target = targets.Count > 1 && Luck.Strikes(gun.SwitchTargetChance) ? targets[1] : targets[0];
        else target = Luck.Strikes(gun.NeighbourAttackChance) ? ChooseNeighbour(targets[0].CurrentNode.coords) : null;
        // Compared before the obstacle check, so a bullet aimed at the first target passes true
        // even if something else stops it.
        CountMiss(gun, target == targets[0]);
        return target == null ? null : StraightAttackTargetCheck(gun, target);
    }

    AbstractItemNode? ChooseNeighbour(Vector2 at)
    {
        var above = Graph.GetItemInNodeAccurate(at + new Vector2(0, BattleGraph.Step));
        var below = Graph.GetItemInNodeAccurate(at - new Vector2(0, BattleGraph.Step));
        // With items on both sides a coin flip decides, otherwise the existing one or null is
        // returned.
        return above != null && below != null ? Luck.Strikes(0.5f) ? below : above : above ?? below;
    }

    protected override AbstractItemNode? StraightAttackTargetCheck(Weapon weapon, AbstractItemNode target)
    {
        if (weapon.AttackPattern != AttackPattern.StraightBullet) return base.StraightAttackTargetCheck(weapon, target);
        return pierceAbility != null ? target : weapon.TargetSelector.FindHitTarget(weaponNode, target);
    }

    protected override WeaponBattleAbility? CheckBaseCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) => pierceAbility;
}
