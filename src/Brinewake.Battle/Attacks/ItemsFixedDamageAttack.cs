/*
 * Gives each listed item the same amount through HandleEquipmentDamage, without redirecting hits
 * to guns and without touching the hull or any zone.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>Applies the same damage to a list of items. Healing should ignore their resistance.</summary>
public sealed class ItemsFixedDamageAttack : AbstractAttack
{
    public float damage;
    public AbstractItemNode[] targets = [];
    public AttackSource? source;
    public bool ignoreResist;

    public override bool IsMiss => false;
    public override float GetDamage(AbstractEquipment target) => damage;

    public override void Perform(AttackResult result)
    {
        // Without a given source, the owner's place is used, or else that of the first target, so
        // the list must not be empty if both are missing.
        var from = source ?? new AttackSource((owner ?? targets[0]).CurrentNode.Position, AttackSourceType.Explosion);
        foreach (var target in targets)
            HandleEquipmentDamage(target.Item, ignoreResist ? damage : ResistedDamage(target.Item, damage), result, from);
    }
}
