/*
 * Loads the temperature change rules that TemperatureMap looks up by item id.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class TemperatureChangeRuleList : AbstractTemplateList<TemperatureChangeRuleList, TemperatureChangeRule>
{
    public override string GetFileName() => "ShipRandomGen/TempMapChange";
}
