/*
 * Loads the rows from which TemperatureAtlas takes an item's map settings.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class TemperatureMapSettingsList : AbstractTemplateList<TemperatureMapSettingsList, ItemTemperatureMapTemplate>
{
    public override string GetFileName() => "ShipRandomGen/TempMapBasic";
}
