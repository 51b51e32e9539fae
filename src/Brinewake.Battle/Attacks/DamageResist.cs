/*
 * Stores two resistances for each type of damage dealt, a percentage and a fixed amount, and
 * subtracts them in Apply. The constructor fills both tables from optional values. Afterwards
 * Increase and Decrease change them through bonuses, either for one type or for all except
 * healing, and a modifier's IsValuePercent decides which table is meant.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>An item's or hull's resistance to each damage type: first a percentage, then a fixed amount is subtracted.</summary>
public sealed class DamageResist
{
    readonly Dictionary<DamageType, DynamicParameter> damageResistFixed, damageResistMult;

    public DamageResist() : this(null, null) { }

    public DamageResist(IReadOnlyDictionary<DamageType, float>? fixedValues, IReadOnlyDictionary<DamageType, float>? multValues) =>
        (damageResistFixed, damageResistMult) = (Build(fixedValues), Build(multValues));

    static Dictionary<DamageType, DynamicParameter> Build(IReadOnlyDictionary<DamageType, float>? values)
    {
        // The value for all types is added to each single one: 0.1 for all and 0.2 for one type
        // give that type 0.3. Missing tables and entries count as 0.
        var everywhere = values?.GetValueOrDefault(DamageType.All) ?? 0;
        return DamageTypeHelper.Dealt.ToDictionary(type => type,
            type => new DynamicParameter((values?.GetValueOrDefault(type) ?? 0) + everywhere, false, true));
    }

    /// <summary>
    /// Unlike Apply, this and GetMult throw for a type that is not in the tables.
    /// </summary>
    public float GetFixed(DamageType type) => damageResistFixed[type].Get();
    public float GetMult(DamageType type) => damageResistMult[type].Get();

    public float Apply(float damage, DamageType type)
    {
        // An unknown type is logged and its damage passes unreduced, so the battle can go on.
        if (!damageResistFixed.TryGetValue(type, out var flat))
        {
            World.Current.Log.Error($"Странный тип урона для атаки. {type}");
            return damage;
        }
        // With 50 damage, 0.2 and a fixed 5, 40 remains after the percentage and 35 in the end.
        // The limit at zero also swallows negative damage, so healing should not be sent through
        // here.
        return Math.Max(0, (1 - GetMult(type)) * damage - flat.Get());
    }

    public void Increase(DataParameter modifier) => ChangeAll(modifier, 1);
    public void Decrease(DataParameter modifier) => ChangeAll(modifier, -1);
    public void Increase(Parameter resist, DataParameter modifier) => GetParameter(resist, modifier.IsValuePercent).AddBonus(modifier.Get());
    public void Decrease(Parameter resist, DataParameter modifier) => GetParameter(resist, modifier.IsValuePercent).RemoveBonus(modifier.Get());

    /// <summary>
    /// Returns the live parameter, so bonuses added to it change later results of Apply. The resist
    /// must correspond to a type in the table, or the lookup throws.
    /// </summary>
    public DynamicParameter GetParameter(Parameter resist, bool mult = true) =>
        (mult ? damageResistMult : damageResistFixed)[DamageTypeHelper.ToDamageType(resist)];

    /// <summary>Protection against everything must not make repairs less effective.</summary>
    void ChangeAll(DataParameter modifier, int sign)
    {
        // A decrease is a bonus with the opposite sign, so it cancels an increase by the same
        // value.
        foreach (var (type, resist) in modifier.IsValuePercent ? damageResistMult : damageResistFixed)
            if (type != DamageType.Heal) resist.AddBonus(sign * modifier.Get());
    }
}
