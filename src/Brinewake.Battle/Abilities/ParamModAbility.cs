/*
 * Applies a single modifier, Mod, to the parameter named in the template and takes it back with
 * the same value. Ships have separate methods for health and speed, while equipment handles all
 * parameters alike. ApplyLevelBonus changes Mod itself, so it has to run before ApplyTo for the
 * bonus to count.
 */
using System.Globalization;

namespace Brinewake.Battle.Abilities;

/// <summary>Changes one parameter of a ship or an item.</summary>
public sealed class ParamModAbility(AbstractBaseAbilityTemplate template) : AbstractInstantAbility(template)
{
    /// <summary>
    /// An empty text counts as no growth per level.
    /// </summary>
    readonly DataParameter paramModLevelUp = new(template.value2LevelUp.Length > 0 ? template.value2LevelUp : "0");

    public Parameter Param { get; } = Utils.ParseEnum<Parameter>(template.value1);
    public DataParameter Mod { get; } = new(template.value2);

    /// <summary>
    /// Level 1 is the base value, so level 4 adds three steps.
    /// </summary>
    public override void ApplyLevelBonus(int level) { if (level > 1) Mod.LevelUp(paramModLevelUp, level - 1); }

    public override void ApplyTo(Ship ship)
    {
        if (Param == Parameter.Health) ship.IncreaseHealth(Mod);
        else if (Param == Parameter.Speed) ship.IncreaseSpeed(Mod);
        else ship.ModifyParameter(Param, Mod);
    }

    /// <summary>
    /// Has to branch exactly like ApplyTo, so that each change is undone by its counterpart.
    /// </summary>
    public override void RemoveFrom(Ship ship)
    {
        if (Param == Parameter.Health) ship.DecreaseHealth(Mod);
        else if (Param == Parameter.Speed) ship.DecreaseSpeed(Mod);
        else ship.RemoveParameterModification(Param, Mod);
    }

    public override void ApplyTo(AbstractEquipment equipment) => equipment.ModifyParameter(Param, Mod);
    public override void RemoveFrom(AbstractEquipment equipment) => equipment.RemoveParameterModification(Param, Mod);

    public override float[] GetValues() => [Mod.value];
    public override float[] GetUpgradeValues() => [paramModLevelUp.value];
    public override string[] GetValuesForLocalization() => [Shown(Mod)];
    public override string[] GetUpgradeValuesForLocalization(int level) => [Shown(paramModLevelUp)];
    public override DataParameter? GetParameter(string paramName) => paramName == "mod" ? Mod : null;

    /// <summary>
    /// The size comes from the raw value and the sign from Get(). A percent modifier of 15 with a
    /// positive Get() becomes "+15%". Parameters displayed as percents are shown without a sign.
    /// </summary>
    string Shown(DataParameter mod)
    {
        var size = MathF.Abs(mod.value);
        if (ParameterHelper.DisplayedAsPercents(Param)) return AbilityValues.WholePercent(size);
        return (mod.Get() > 0 ? "+" : "-") + size.ToString(CultureInfo.InvariantCulture) + (mod.IsValuePercent ? "%" : "");
    }
}
