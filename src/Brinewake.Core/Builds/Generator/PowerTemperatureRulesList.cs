/*
 * Holds neighbour rules by item id; shields without a row get no bonus.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class PowerTemperatureRulesList : AbstractTemplateList<PowerTemperatureRulesList, PowerTemperatureRules>
{
    public override string GetFileName() => "ShipRandomGen/PowerTempMap";
}
