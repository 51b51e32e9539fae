/*
 * Adds the gain of the captain's next upgrade to the list of unit values. Init stores the upgrade
 * and has the list updated, and GetParamUpgradeInfo supplies the entry for one parameter.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>The captain's fighting values, and what his next level adds.</summary>
public sealed class CaptainStat : UnitStats
{
    CaptainUpgradeTemplate? nextUpgrade;

    public void Init(AbstractEquipment captainUnit, CaptainUpgradeTemplate? nextUpgrade)
    {
        Init(captainUnit);
        this.nextUpgrade = nextUpgrade;
        UpdateParamsList();
    }

    protected override ParamUpgradeInfo GetParamUpgradeInfo(Parameter parameter)
    {
        var current = item.GetDynamicParameter(parameter);
        // A crew damage parameter without an upgrade of its own takes the general Damage upgrade.
        var change = nextUpgrade?.GetParameterUpgrade(parameter)
            ?? (ParameterHelper.IsCrewDamage(parameter) ? nextUpgrade?.GetParameterUpgrade(Parameter.Damage) : null);
        var value = current?.Get() ?? 0;
        // If the unit lacks the parameter, the upgrade's own value is the whole bonus.
        var bonus = change == null ? 0 : current?.GainOf(change).Legible() ?? change.Get();
        // The last value is false when there is neither a value nor a bonus.
        return new(parameter, NameOf(parameter), item.GetFormattedParameterValue(parameter, Readable(value, value)), item.GetFormattedParameterValue(parameter, bonus),
            value != 0 || bonus != 0);
    }
}
