/*
 * Collects what an attack did to items and hull while it is performed; DamageManager then reads it
 * to send events. Item damage goes through AddSlotDamage, which keeps the amounts per item and
 * their sum in step, while hullDamage is assigned directly.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>The effects of one attack, in the order in which they happened.</summary>
public sealed class AttackResult
{
    public float slotsSumDamage;
    public AbstractItemNode? owner;
    public Ship target = null!;
    public float hullDamage;
    public AttackType attackType;
    public OrderedDictionary<AbstractEquipment, float> damagePerSlot = [];
    public OrderedDictionary<AbstractEquipment, AttackSource> destroyedItems = [];
    public bool isCritical;
    public DamageType damageType;
    public List<DamageTag> damageTags = [];

    public float InflictedDamage => slotsSumDamage + hullDamage;

    public void AddSlotDamage(AbstractEquipment item, float damage)
    {
        // An item hit twice keeps one entry at its first position: 5 and then 3 give 8.
        damagePerSlot[item] = damagePerSlot.GetValueOrDefault(item) + damage;
        slotsSumDamage += damage;
    }

    /// <summary>
    /// Looks for an entry, not an amount, so an item whose recorded damage is 0 counts too.
    /// </summary>
    public bool WasDamaged(AbstractEquipment item) => damagePerSlot.ContainsKey(item) || destroyedItems.ContainsKey(item);

    public override string ToString() =>
        $"{(target.IsEnemy ? "Enemy" : "Player")} Inflicted: {InflictedDamage} Type: {attackType} Slots damage: [{string.Concat(damagePerSlot.Select(entry => $" {entry.Key}: {entry.Value}, "))}]";
}
