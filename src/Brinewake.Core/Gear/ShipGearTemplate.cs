/*
 * Joins what differs by rarity with the settings that the rarities of a piece share. Icon, type
 * and text keys come from those settings, so they are the same for each rarity.
 */
namespace Brinewake.Core.Gear;

/// <summary>One rarity of one piece of gear.</summary>
public sealed class ShipGearTemplate : AbstractTemplate, IUIHelper
{
    public const string PREFIX_SHIP_GEAR_SHORT_DESCRIPTION = "ship_gear_short_description_";

    [Column("rarity")] public GearRarity rarity;
    [Column("ability")] public string abilityId = "";
    [Column("common_settings")] public string commonSettings = "";
    public ShipGearCommonSettings settings = null!;

    public GearType GearType => settings.type;

    /// <summary>
    /// GearType and the icon and text methods read settings, so they can be used only after this
    /// has run.
    /// </summary>
    public override void OnDeserialized() => settings = ShipGearCommonSettingsList.Get(commonSettings);

    public string GetIconName() => settings.icon;
    public string GetIconType() => "ShipGear";
    public string GetLocalizationNameKey() => "ship_gear_name_" + settings.name;
    public string GetLocalizationDescriptionKey() => "ship_gear_description_" + settings.name;
    public string GetLocalizationShortDescriptionKey() => PREFIX_SHIP_GEAR_SHORT_DESCRIPTION + settings.name;
}
