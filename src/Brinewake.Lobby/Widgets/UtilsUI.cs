namespace Brinewake.Lobby.Widgets;

public static class UtilsUI
{
    public enum BonusesDisplayVariant { None, PlusBonus, Color, ColorWithPlus }

    const string Worse = "EA6462", Better = "6BC791";

    /// <summary>A number that something has changed: what it is, and by how much.</summary>
    public static string GetModifiableValueText(float value, float originalValue, BonusesDisplayVariant bonusesDisplayVariant)
    {
        var (text, difference) = (value.FormatNumber(), value - originalValue);
        if (difference == 0) return text;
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
