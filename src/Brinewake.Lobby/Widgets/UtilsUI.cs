/*
 * Fills images with icons and formats numbers that a bonus has changed. Images are set in a
 * callback from the icon factory, which first checks that the image still exists, since it may be
 * gone by then. Number texts are returned with their colour already inside.
 */
namespace Brinewake.Lobby.Widgets;

public static class UtilsUI
{
    public enum BonusesDisplayVariant { None, PlusBonus, Color, ColorWithPlus }

    /// <summary>Shows the item's icon as soon as it is loaded.</summary>
    public static void ShowIcon(this Image image, IUIHelper thing) => image.ShowIcon(thing.GetIconName(), thing.GetIconType());

    public static void ShowIcon(this Image image, string id, string folder = "") =>
        ResourcesManager.ItemsIconsFactory.GetIconAsync(id, icon => { if (image.Exists()) image.Sprite = icon; }, folder);

    /// <summary>Shows the picture as soon as it has been loaded.</summary>
    public static void Load(Image image, string sprite)
    {
        // The image stays hidden until its picture arrives, and for an empty name it stays hidden
        // because nothing is requested.
        image.Object.Active = false;
        if (sprite.Length > 0)
            ResourcesManager.ItemsIconsFactory.GetIconAsync(sprite,
                icon => { if (image.Exists()) (image.Sprite, image.Object.Active) = (icon, true); });
    }

    const string Worse = "EA6462", Better = "6BC791";

    /// <summary>Formats a modified number, with colour or the difference depending on the variant.</summary>
    public static string GetModifiableValueText(float value, float originalValue, BonusesDisplayVariant bonusesDisplayVariant)
    {
        var (text, difference) = (value.FormatNumber(), value - originalValue);
        if (difference == 0) return text;
        // The plus needs a difference of at least 1. From 10 to 12, PlusBonus appends the
        // difference as (+2), while ColorWithPlus puts the plus before the whole value, giving
        // +12.
        var (colour, sign) = (difference < 0 ? Worse : Better, difference >= 1 ? "+" : "");
        return bonusesDisplayVariant switch
        {
            BonusesDisplayVariant.PlusBonus => text + Utils.ColorTextHex($" ({sign}{difference.FormatNumber()})", colour),
            BonusesDisplayVariant.Color => Utils.ColorTextHex(text, colour),
            BonusesDisplayVariant.ColorWithPlus => Utils.ColorTextHex(sign + text, colour),
            _ => text,
        };
    }
}
