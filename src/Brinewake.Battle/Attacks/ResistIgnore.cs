/*
 * Keeps one ignored share per dealt damage type. The constructor adds the All value into each
 * type, so Get needs a single lookup, and an Increase is undone by a Decrease with an equal
 * modifier.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>The share of a target's resistance that an attacker ignores.</summary>
public sealed class ResistIgnore
{
    readonly Dictionary<DamageType, float> damageResistIgnore;

    public ResistIgnore(IReadOnlyDictionary<DamageType, float>? values = null)
    {
        var everywhere = values?.GetValueOrDefault(DamageType.All) ?? 0;
        // With All at 0.1 and one type at 0.2, that type starts at 0.3.
        damageResistIgnore = DamageTypeHelper.Dealt.ToDictionary(type => type, type => (values?.GetValueOrDefault(type) ?? 0) + everywhere);
    }

    public float Get(DamageType type) => damageResistIgnore.GetValueOrDefault(type);

    public void Increase(DataParameter modifier) => ChangeAll(modifier.Get());
    public void Decrease(DataParameter modifier) => ChangeAll(-modifier.Get());
    /// <summary>
    /// The type must be among Dealt, since += throws on a missing key.
    /// </summary>
    public void Increase(Parameter ignore, DataParameter modifier) => damageResistIgnore[DamageTypeHelper.IgnoredType(ignore)] += modifier.Get();
    public void Decrease(Parameter ignore, DataParameter modifier) => damageResistIgnore[DamageTypeHelper.IgnoredType(ignore)] -= modifier.Get();

    void ChangeAll(float change)
    {
        foreach (var type in DamageTypeHelper.Dealt) damageResistIgnore[type] += change;
    }
}
