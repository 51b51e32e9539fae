/*
 * Configure fills the card in one call, and GetCountString turns the numbers into text by the
 * current style.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>A card with a given picture and count.</summary>
public sealed class BasicRewardCard : Card
{
    public enum CountDisplayStyle { Simple, ItemsRange }

    public required Image icon;
    public SceneObject? countHolder;
    public Text? countText;
    public CountDisplayStyle countStyle;

    /// <param name="sprite">Null keeps the current picture.</param>
    public void Configure(Sprite? sprite, int count, int maxCount, CountDisplayStyle style)
    {
        icon.Sprite = sprite ?? icon.Sprite;
        // Must be set before the text is built, since GetCountString reads this field.
        countStyle = style;
        countText?.Value = GetCountString(count, maxCount);
        countHolder?.Active = count != 0 || maxCount != 0;
    }

    /// <summary>
    /// In ItemsRange, 5 and 10 give "x5 .. x10", while 5 and 5 give just "x5".
    /// </summary>
    public string GetCountString(int count, int maxCount) => countStyle switch
    {
        CountDisplayStyle.Simple => count.FormatNumber(),
        CountDisplayStyle.ItemsRange => count < maxCount ? $"x{count} .. x{maxCount}" : $"x{count}",
        _ => "",
    };
}
