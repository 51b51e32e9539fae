/*
 * Decides how parameters are named and classified for display. The range checks depend on the
 * order of the Parameter members: one inserted between the two ends of a range joins that group.
 */
namespace Brinewake.Core.Items;

public static class ParameterHelper
{
    /// <summary>
    /// Health of crew and cooldown of anything but a weapon fall through to the general key made
    /// from the parameter's written name.
    /// </summary>
    public static string GetNameLocalizationKey(Parameter parameter, ParameterType type) => (parameter, type) switch
    {
        (Parameter.Health, not ParameterType.Crew) => "item_info_durability_full",
        (Parameter.Cooldown, ParameterType.Weapon) => "item_info_reload_difficulty",
        _ => "item_info_" + Utils.WriteEnum(parameter),
    };

    public static bool IsResist(Parameter parameter) =>
        parameter is (>= Parameter.BulletResist and <= Parameter.BleedResist) or Parameter.ShipRamResist;
    public static bool IsResistIgnore(Parameter parameter) =>
        parameter is (>= Parameter.BulletResistIgnore and <= Parameter.BleedResistIgnore) or Parameter.ShipRamResistIgnore;
    public static bool IsCrewDamage(Parameter parameter) =>
        parameter is Parameter.MeleeDamage or Parameter.RangeDamageCrew or Parameter.RangeDamageEquipment;

    /// <summary>
    /// Parameters that ignore resistances are included through IsResistIgnore, so a new one in that
    /// range is shown as a percentage too.
    /// </summary>
    public static bool DisplayedAsPercents(Parameter parameter) => IsResistIgnore(parameter) || parameter is Parameter.ResistIgnore
        or Parameter.AccuracyMult or Parameter.RangeAccuracyMult or Parameter.SittingAccuracyMult
        or Parameter.CritChance or Parameter.MeleeCritChance or Parameter.RangeCritChance
        or Parameter.MeleeAccuracy or Parameter.RangeAccuracy or Parameter.MeleeDodgeChance;
}
