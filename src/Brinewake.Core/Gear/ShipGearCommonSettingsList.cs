/*
 * Holds the settings shared by a piece's rarities; ShipGearTemplate looks its own up here.
 */
namespace Brinewake.Core.Gear;

public sealed class ShipGearCommonSettingsList : AbstractTemplateList<ShipGearCommonSettingsList, ShipGearCommonSettings>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShipGearCommonSettings";
}
