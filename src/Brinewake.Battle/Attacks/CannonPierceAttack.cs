namespace Brinewake.Battle.Attacks;

/// <summary>Damages all items on the line to the target, but never the hull.</summary>
public sealed class CannonPierceAttack : CannonAttack
{
    public override void Perform(AttackResult result)
    {
        if (isMiss) return;
        var source = new AttackSource(weaponNode.ShootNode.Position, Weapon.template.weaponType);
        foreach (var node in graph.GetNodesOnLine(weaponNode.ShootNode, targetNode!, targetNode!.OnPlayerShip))
        {
            if (graph.GetItemNode(node) is not { } hit) continue;
            // Aimed at boarders, the bolt flies over the gun's own deck.
            if (hit.isPlayer != DamagePlayer && hit.isPlayer == node.OnPlayerShip) continue;
            var target = TryChangeTarget(hit.Item);
            HandleEquipmentDamage(target, ResistedDamage(target, damageMultiplier * GetDamage(target)), result, source);
        }
    }
}
