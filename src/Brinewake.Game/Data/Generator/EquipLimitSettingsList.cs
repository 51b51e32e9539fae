/*
 * Holds the EquipLimitSettings entries, whose file is named ShipRandomGen/ZoneSize, unlike the
 * class.
 */
namespace Brinewake.Data.Generator;

public sealed class EquipLimitSettingsList : AbstractTemplateList<EquipLimitSettingsList, EquipLimitSettings>
{
    public override string GetFileName() => "ShipRandomGen/ZoneSize";
}
