/*
 * Translates between damage types and the parameters that resist them or ignore that resistance. A
 * single table serves the three lookups, so a type with a new resistance needs one row here and no
 * other change in this class. A lookup without a match throws instead of returning a default.
 */
using System.Collections.Immutable;

namespace Brinewake.Core.Attacks;

public static class DamageTypeHelper
{
    /// <summary>
    /// A value should stand only once in its column, because the lookups stop at the first match.
    /// </summary>
    static readonly ImmutableArray<(DamageType Type, Parameter Resist, Parameter Ignore)> pairs =
    [
        (DamageType.Melee, Parameter.MeleeResist, Parameter.MeleeResistIgnore),
        (DamageType.Bullet, Parameter.BulletResist, Parameter.BulletResistIgnore),
        (DamageType.Cannonball, Parameter.CannonballResist, Parameter.CannonballResistIgnore),
        (DamageType.Explosion, Parameter.ExplosionResist, Parameter.ExplosionResistIgnore),
        (DamageType.ItemBreak, Parameter.ItemBreakResist, Parameter.ItemBreakResistIgnore),
        (DamageType.Heal, Parameter.HealResist, Parameter.HealResistIgnore),
        (DamageType.Fire, Parameter.FireResist, Parameter.FireResistIgnore),
        (DamageType.Decay, Parameter.DecayResist, Parameter.DecayResistIgnore),
        (DamageType.ShipRam, Parameter.ShipRamResist, Parameter.ShipRamResistIgnore),
        (DamageType.Poison, Parameter.PoisonResist, Parameter.PoisonResistIgnore),
        (DamageType.Bleed, Parameter.BleedResist, Parameter.BleedResistIgnore),
    ];

    /// <summary>Every type that damage can actually have; resistances exist for these.</summary>
    public static readonly ImmutableArray<DamageType> Dealt =
        [.. Enum.GetValues<DamageType>().Where(type => type is not (DamageType.All or DamageType.None))];

    /// <summary>
    /// Fire gives FireResist. Types without a row throw: All, None, Fear and Vampiric.
    /// </summary>
    public static Parameter ToResistParemeter(DamageType type)
    {
        foreach (var pair in pairs) if (pair.Type == type) return pair.Resist;
        throw new ArgumentException($"Неподдерживаемый тип урона {type}");
    }

    /// <summary>
    /// The way back from ToResistParemeter: FireResist gives Fire, but FireResistIgnore throws, as
    /// only the resist column is searched.
    /// </summary>
    public static DamageType ToDamageType(Parameter parameter)
    {
        foreach (var pair in pairs) if (pair.Resist == parameter) return pair.Type;
        throw new ArgumentException($"Неподдерживаемый параметр {parameter}");
    }

    /// <summary>
    /// Searches the other column: FireResistIgnore gives Fire, the type whose resistance is
    /// ignored, and FireResist throws.
    /// </summary>
    public static DamageType IgnoredType(Parameter parameter)
    {
        foreach (var pair in pairs) if (pair.Ignore == parameter) return pair.Type;
        throw new ArgumentException($"Неподдерживаемый параметр {parameter}");
    }
}
