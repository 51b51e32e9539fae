/*
 * Keeps one resistance parameter for each damage type that has a key made of the prefix and the
 * type's name. Each passes them to a callback with the matching resist parameter, and TryUpgrade
 * changes them later.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Resistances by damage type, read from keys like "resist_bullet".</summary>
sealed class ResistMap
{
    readonly string prefix;
    readonly OrderedDictionary<DamageType, DataParameter> resist = [];

    public ResistMap(AbilityValues values, string prefix)
    {
        this.prefix = prefix;
        foreach (var type in Utils.GetEnumValues<DamageType>())
            if (values.Has(prefix + Utils.WriteEnum(type))) resist[type] = values.Parameter(prefix + Utils.WriteEnum(type));
    }

    public void Each(Action<Parameter, DataParameter> apply)
    {
        foreach (var (type, value) in resist) apply(DamageTypeHelper.ToResistParemeter(type), value);
    }
    public IEnumerable<string> Texts => resist.Values.Select(value => value.GetString());

    public void TryUpgrade(string name, string value)
    {
        if (!name.StartsWith(prefix, StringComparison.Ordinal)) return;
        // With the prefix "resist_", the name "resist_bullet" leaves "bullet" to parse.
        var type = Utils.ParseEnum<DamageType>(name[prefix.Length..]);
        // An upgrade adds to a known resistance. For a type without one, the upgrade's value
        // becomes the resistance.
        if (resist.TryGetValue(type, out var known)) known.Add(new(value));
        else resist[type] = new(value);
    }
}
