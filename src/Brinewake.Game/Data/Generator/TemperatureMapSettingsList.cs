/*
 * Holds the ItemTemperatureMapTemplate entries, with ShipRandomGen/TempMapBasic replacing the
 * inherited file name.
 */
namespace Brinewake.Data.Generator;

public sealed class TemperatureMapSettingsList : AbstractTemplateList<TemperatureMapSettingsList, ItemTemperatureMapTemplate>
{
    public override string GetFileName() => "ShipRandomGen/TempMapBasic";
}
