namespace Brinewake.Battle.Attacks;

/// <summary>A barrel's explosion: it damages everything of its own side nearby, and the hull.</summary>
public sealed class ExplosionAttack : AbstractAttack
{
    public BattleGraph graph = null!;
    public AbstractItemNode itemNode = null!;
    public float size, damage, shipDamage;

    public override bool IsMiss => false;
    public override float GetDamage(AbstractEquipment target) => damage;

    public override void Perform(AttackResult result)
    {
        var source = new AttackSource(itemNode.CurrentNode.Position, AttackSourceType.Explosion);
        // Copied, because the explosion removes items from the graph's list.
        foreach (var node in graph.itemNodes.ToArray())
            if (node.isPlayer == itemNode.isPlayer && node.ManhattanDistance(itemNode) <= size)
                HandleEquipmentDamage(node.Item, ResistedDamage(node.Item, damage), result, source);
        if (shipDamage > 0) result.hullDamage = targetShip.ApplyDamage(shipDamage, damageType);
    }
}
