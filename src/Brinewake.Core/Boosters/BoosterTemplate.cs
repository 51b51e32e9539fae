/*
 * Describes one kind of booster and supplies its icon and text keys for display. Its type decides
 * the effect, while parameters stays raw text until a booster such as ServerBoosterExtraDrop
 * parses it.
 */
namespace Brinewake.Core.Boosters;

/// <summary>A booster, which is used up in one battle.</summary>
public sealed class BoosterTemplate : AbstractTemplate, IUIHelper
{
    [Needed("name")] public string name = "";
    [Needed("icon")] public string icon = "";
    [Needed("type")] public BoosterType type;
    [Needed("parameters")] public string parameters = "";
    [Needed("sorting_order")] public int sortingOrder;

    public int GetSortingOrder() => sortingOrder;
    public string GetIconName() => icon;
    public string GetIconType() => "Booster";
    /// <summary>
    /// Built from the name, not the id: "fog" gives "booster_name_fog".
    /// </summary>
    public string GetLocalizationNameKey() => "booster_name_" + name;
    public string GetLocalizationDescriptionKey() => "booster_description_" + name;
}
