/*
 * Turns a hint id and its type into a title and a description, and writes them into the window.
 * TextsOf picks the source of the texts. SetTexts shows them and stores both, joined, as
 * currentHintId, by which Open and the Compare methods recognise the tooltip.
 */
namespace Brinewake.Lobby.Hints;

/// <summary>Finds the texts of a tooltip.</summary>
public sealed partial class PopupHintWindow
{
    /// <summary>
    /// The "is var" patterns match even null and only name the row. A captain, ship or equipment id
    /// without a fitting template falls through to the last case, where "x" becomes title_x and
    /// description_x.
    /// </summary>
    static (string Title, string Description) TextsOf(string id, HintType type) => type switch
    {
        HintType.Booster when BoosterTemplateList.Get(id) is var booster => Texts(booster, BoosterFactory.Create(booster)?.GetBoosterValues()),
        HintType.Amulet => Texts(AmuletsTemplateList.Get(id)),
        HintType.Gear when ShipGearList.Get(id) is var gear => Texts(gear, ShipGearHelper.ValuesOf(gear)),
        HintType.Captain or HintType.Ship or HintType.Equipment when Utils.GetTemplateById(id) is IUIHelper shown =>
            (Localization.Instance.Get(shown.GetLocalizationNameKey()), Localization.Instance.Get(shown.GetLocalizationDescriptionKey())),
        _ => (TextOrNone(TITLE_AFFIX + id), TextOrNone(DESCRIPTION_AFFIX + id)),
    };

    static (string, string) Texts(IUIHelper shown, string[]? values = null)
    {
        var description = TextOrNone(shown.GetLocalizationDescriptionKey());
        // Without values the text is left alone, since string.Format would throw on a placeholder
        // such as {0}.
        return (TextOrNone(shown.GetLocalizationNameKey()), values is { Length: > 0 } ? string.Format(description, values) : description);
    }

    static string TextOrNone(string key) => Localization.Instance.HasKey(key) ? Localization.Instance.Get(key) : "";

    void SetTexts(string name, string text)
    {
        currentHintId = IdOf(name, text);
        var isAlone = text.Length == 0;
        (title.Size, title.Weight) = isAlone ? (fontSizeForSingleText, Weight.Bold) : (defaultTitlefontSize, Weight.Black);
        // Set measures with the title's size and weight, so both are assigned before.
        Set(title, name);
        Set(description, text);
        if (spaceAfterDescription != null) spaceAfterDescription.Active = !isAlone;
    }

    void Set(Text place, string text)
    {
        place.Object.Active = text.Length > 0;
        place.Value = text;
        place.Rect.Width = Math.Min(widestText, World.Text.Measure(text, place.Size, float.MaxValue, place.Weight).X + 1);
    }
}
