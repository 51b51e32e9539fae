/*
 * Describes one amulet and derives its icon paths and localization keys from the id, so images and
 * texts must be named after it. With the id "x", the small icon is looked up as
 * "RaidAmulets/x_small" and the name as "raid_amulet_name_x".
 */
namespace Brinewake.Core.Amulets;

/// <summary>An amulet, which lasts for one battle.</summary>
public sealed class AmuletTemplate : AbstractTemplate, IUIHelper
{
    [Column("price")] public int price;
    [Column("abilities")] public string[] abilities = [];

    public string iconPath => "RaidAmulets/" + id;
    public string smallIconPath => iconPath + "_small";
    public string NameKey => "raid_amulet_name_" + id;
    public string DescriptionKey => "raid_amulet_description_" + id;

    public void LoadIconAsync(Action<Sprite> callback) => ResourcesManager.ItemsIconsFactory.GetIconAsync(iconPath, callback);
    public void LoadSmallIconAsync(Action<Sprite> callback) => ResourcesManager.ItemsIconsFactory.GetIconAsync(smallIconPath, callback);

    /// <summary>
    /// Icons are loaded by path here, so there is no separate icon name or type to give.
    /// </summary>
    public string GetIconName() => throw new NotSupportedException();
    public string GetIconType() => throw new NotSupportedException();
    public string GetLocalizationNameKey() => NameKey;
    public string GetLocalizationDescriptionKey() => DescriptionKey;
}
