/*
 * Holds the TemperatureChangeRule entries, whose file is named ShipRandomGen/TempMapChange, unlike
 * the class.
 */
namespace Brinewake.Data.Generator;

public sealed class TemperatureChangeRuleList : AbstractTemplateList<TemperatureChangeRuleList, TemperatureChangeRule>
{
    public override string GetFileName() => "ShipRandomGen/TempMapChange";
}
