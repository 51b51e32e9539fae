/*
 * Resolves a projectile that a sailor throws at a node or at an item. Perform finds the centre,
 * hits either the enemies within the sailor's radius or one item, and then lets TryPerformAOE add
 * area effects. Both branches go through Hit.
 */
namespace Brinewake.Battle.Attacks;

public sealed class ThrowableAttack : AbstractAttack
{
    public CrewNode crewNode = null!;
    public GraphNode? targetNode;
    public AbstractItemNode? targetItemNode;
    public CrewBattleAbility? projectileAbility;

    public override bool IsMiss => TargetNode == null;
    protected override bool FallsFromAbove => true;
    public override AbstractBattleAbility? LoadedAbility => projectileAbility;
    /// <summary>
    /// A targeted item is followed to its current node; targetNode counts only when that gives
    /// none.
    /// </summary>
    public override GraphNode? TargetNode => targetItemNode?.CurrentNode ?? targetNode;
    public override AbstractItemNode? TargetUnitNode => targetItemNode;
    public override float GetDamage(AbstractEquipment target) => damageMultiplier * crewNode.crew.GetRangeAttackDamage(target);

    public override void Perform(AttackResult result)
    {
        if (TargetNode is not { } centre) return;
        var source = new AttackSource(crewNode.CurrentNode.Position, AttackSourceType.Sailor);
        var radius = crewNode.crew.RangeAttackAOERadius;
        if (radius > 0)
        {
            foreach (var node in crewNode.graph.GetEnemiesInRange(centre.coords, 0, radius, !crewNode.isPlayer, true)) Hit(node.Item, result, source);
        }
        else
        {
            // Without a radius, an empty node ends the attack here, before the area effects.
            if ((targetItemNode ?? crewNode.graph.GetItemNode(centre)) is not { } hit) return;
            Hit(hit.Item, result, source);
        }
        TryPerformAOE(centre, null, result, source);
    }

    void Hit(AbstractEquipment item, AttackResult result, AttackSource source)
    {
        // The redirection comes first, as damage and resistance both depend on the final target.
        var target = TryChangeTarget(item);
        HandleEquipmentDamage(target, ResistedDamage(target, GetDamage(target)), result, source);
    }

    public override void TryPerformAOE(GraphNode targetNode, AbstractItemNode? target, AttackResult result, AttackSource source)
    {
        base.TryPerformAOE(targetNode, target, result, source);
        // The projectile's own blast comes on top of what the base class does.
        if (projectileAbility?.Blast is { } blast) PerformAOE(blast, targetNode.coords, AOEFilter, AOEBlockFilter, result, source);
    }
}
