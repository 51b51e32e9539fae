/*
 * Holds zones by id, looked up by ItemTemperatureMapTemplate while it reads.
 */
namespace Brinewake.Core.Builds.Generator;

public sealed class EquipLimitSettingsList : AbstractTemplateList<EquipLimitSettingsList, EquipLimitSettings>
{
    public override string GetFileName() => "ShipRandomGen/ZoneSize";
}
