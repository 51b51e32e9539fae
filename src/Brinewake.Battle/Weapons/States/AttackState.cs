/*
 * Picks the deck nodes that an attack's projectiles fly to, from a list of items or of nodes. The
 * choice is made once on entering, one entry per projectile of the first shot, and GetShotTarget
 * only reads it back. A null entry is a miss.
 */
namespace Brinewake.Battle.Weapons.States;

public class AttackState : AbstractAttackState
{
    protected readonly List<AbstractItemNode>? targets;
    readonly List<GraphNode>? targetNodes;
    readonly bool useTargets;
    protected GraphNode?[] shotTargets = [];

    public AttackState(List<AbstractItemNode> targets) => (this.targets, useTargets) = (targets, true);
    public AttackState(List<GraphNode> targetNodes) => this.targetNodes = targetNodes;

    /// <summary>Chosen once; all later shots of the attack use the same targets.</summary>
    protected override void SelectShotTargets(Weapon weapon) => SelectShotTargets(weapon, cannonballsPerShot[repeatIndex]);

    protected void SelectShotTargets(Weapon weapon, int count)
    {
        shotTargets = new GraphNode?[count];
        for (var i = 0; i < count; i++) shotTargets[i] = useTargets ? GetTargetFromTargets(weapon, i) : GetTargetFromTargetNodes(weapon, i);
    }

    protected override GraphNode? GetShotTarget(int shotIndex) => shotTargets[shotIndex];

    GraphNode? GetTargetFromTargets(Weapon weapon, int shotIndex)
    {
        if (targets == null) return null;
        // Projectiles beyond the end of the list go to a random node on the other side, without an
        // accuracy roll and without touching the miss counter. With a list of nodes they miss
        // instead.
        if (shotIndex >= targets.Count) return Graph.GetRandomNode(!weaponNode.isPlayer);
        var target = Choose(weapon, targets, shotIndex);
        // The line of fire is checked after the miss counter has been set, so a shot stopped by
        // another item still counts as a hit there.
        if (target != null && AttackPatternHelper.IsStraight(weapon.AttackPattern)) target = StraightAttackTargetCheck(weapon, target);
        return target?.CurrentNode;
    }

    GraphNode? GetTargetFromTargetNodes(Weapon weapon, int shotIndex) =>
        targetNodes != null && shotIndex < targetNodes.Count ? Choose(weapon, targetNodes, shotIndex) : null;

    /// <summary>Hitting anything but the intended target counts as a miss, even the next one in the list.</summary>
    protected T? Choose<T>(Weapon weapon, List<T> from, int index) where T : class
    {
        T? target = null;
        // With targets A and B, a switched shot at index 0 flies to B but raises the miss counter.
        // The last entry has no successor and is kept.
        if (weapon.WillHitTarget(accuracyBonus))
            target = Luck.Strikes(weapon.SwitchTargetChance) && index + 1 < from.Count ? from[index + 1] : from[index];
        CountMiss(weapon, target == from[index]);
        return target;
    }

    protected static void CountMiss(Weapon weapon, bool hit)
    {
        if (hit) weapon.ResetMissCounter();
        else weapon.IncreaseMissCounter();
    }

    protected virtual AbstractItemNode? StraightAttackTargetCheck(Weapon weapon, AbstractItemNode target)
    {
        // Sailors are considered only if crewBlockCannonballs is set. One whose FullOfHoles
        // applies lets the shot through to the next item on the line.
        var hit = Graph.GetNearestItemOnShootLine(weaponNode, target, static item => item is not CrewNode || GameParameters.crewBlockCannonballs);
        var passes = hit is CrewNode { crew: var crew } && crew.GetBattleAbility<FullOfHoles>()?.TryApply() == true;
        return passes ? Graph.GetNextItemOnShootLine(weaponNode, hit) : hit;
    }
}
