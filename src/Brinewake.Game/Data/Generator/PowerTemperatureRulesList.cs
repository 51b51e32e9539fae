/*
 * Holds the PowerTemperatureRules entries, with ShipRandomGen/PowerTempMap replacing the inherited
 * file name.
 */
namespace Brinewake.Data.Generator;

public sealed class PowerTemperatureRulesList : AbstractTemplateList<PowerTemperatureRulesList, PowerTemperatureRules>
{
    public override string GetFileName() => "ShipRandomGen/PowerTempMap";
}
