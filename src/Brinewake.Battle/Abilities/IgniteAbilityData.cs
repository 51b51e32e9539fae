/*
 * Parses the text of an igniting ability once and then serves its values to the code that creates
 * fires. Two parts change afterwards: the shot counter, which advances with every TryApply, and
 * the list of spared items, which RemoveBlockItems can shorten.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Settings of a fire started by an ability: after how many shots, damage, duration and spread.</summary>
public sealed class IgniteAbilityData
{
    const string DefaultZone = "C:1";

    public readonly DataParameter damage, shipDamage;
    public readonly int sailorsLimit;
    readonly ShotCounter counter;
    readonly DataParameter damageCooldown, radius, lifetime;
    readonly List<string> blockItems;
    readonly AOEZone spreadZone;

    public IgniteAbilityData(string rawData)
    {
        var values = new AbilityValues(rawData);
        counter = new(values.Int("cooldown", 0));
        // Makes the first fire wait for the full cooldown. With 3, the counter goes to 2 and 1
        // without a fire, and the third call succeeds. With 0, every call succeeds.
        counter.Reset();
        (damage, shipDamage) = (values.Parameter("damage"), values.Parameter("ship_damage"));
        (damageCooldown, radius, lifetime) = (values.Parameter("damage_cooldown"), values.Parameter("radius"), values.Parameter("lifetime"));
        sailorsLimit = values.Int("sailors_limit");
        blockItems = [.. values.List("non-targets", isOptional: true)];
        spreadZone = values.OptionalZone("zone") ?? new(DefaultZone);
    }

    public int Cooldown => counter.Cooldown;
    public float DamageCooldown => damageCooldown.Get();
    public int Radius => radius.GetRounded();
    /// <summary>0 if the fire burns until it is put out.</summary>
    public float Llifetime => lifetime.Get();
    public IReadOnlyDictionary<Side, List<float>> SpreadZone => spreadZone.damageInfo;
    /// <summary>
    /// Turns false once the last id has been removed.
    /// </summary>
    public bool SparesItems => blockItems.Count > 0;

    public bool TryApply() => counter.TryApply();
    public bool IsBlockItem(AbstractEquipment? target) => target != null && blockItems.Contains(target.TemplateId);
    /// <summary>
    /// Ids that are not in the list are ignored.
    /// </summary>
    public void RemoveBlockItems(IEnumerable<string> idToRemove) { foreach (var id in idToRemove) blockItems.Remove(id); }

    /// <summary>
    /// Finds a parameter by its name in the data, or returns null for an unknown name. The cooldown
    /// and the sailor limit cannot be reached this way.
    /// </summary>
    public DataParameter? GetParameter(string paramName) => paramName switch
    {
        "damage" => damage,
        "ship_damage" => shipDamage,
        "damage_cooldown" => damageCooldown,
        "radius" => radius,
        "lifetime" => lifetime,
        _ => null,
    };
}
