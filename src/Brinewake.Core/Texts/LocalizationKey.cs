/*
 * Keeps the Text beside it in step with a key, its parameters and a letter case. It writes the
 * text on start, on each change of key or parameters, and again when the language changes. The
 * parameters are remembered so that a change of language can fill them in again.
 */
namespace Brinewake.Core.Texts;

/// <summary>Shows the text of a key in the Text component beside it, in the current language.</summary>
public sealed class LocalizationKey : Component
{
    public enum Format { Default, UPPERCASE, lowercase, Capital }

    string[]? parameters;

    public TextKey key;
    public Format format;

    public Text? Text => Object.Get<Text>();

    protected override void OnCreated() => this.Listen(GlobalEvents.LanguageChanged, Localize);
    protected override void OnStarted() => Localize();

    public string GetTextId() => key;
    public void SetTextId(string textId)
    {
        // Parameters belong to the old text and may not fit the new one. Setting the same key
        // again keeps them.
        if (textId != key) parameters = null;
        key = textId;
        Localize();
    }

    public void Localize(params string[] parameters)
    {
        // The call below picks the private overload without parameters. Callers outside the class
        // who pass no arguments reach this one, which clears the stored parameters.
        this.parameters = parameters;
        Localize();
    }

    void Localize()
    {
        if (Text is { } text) text.Value = key == "" ? "" : Cased(Filled(Localization.Instance.Get(key)));
    }

    /// <summary>
    /// Without parameters the text is not formatted at all, so braces in it are shown as they are.
    /// </summary>
    string Filled(string text) => parameters is { Length: > 0 } ? string.Format(text, [.. parameters.Select(Numerals.Set)]) : text;

    /// <summary>
    /// Applied after filling, so parameters change case too. Capital lowers the rest: "RUM Barrel"
    /// becomes "Rum barrel".
    /// </summary>
    string Cased(string text) => format switch
    {
        Format.UPPERCASE => text.ToUpperInvariant(),
        Format.lowercase => text.ToLowerInvariant(),
        Format.Capital when text.Length > 0 => text[..1].ToUpperInvariant() + text[1..].ToLowerInvariant(),
        _ => text,
    };

    public string TextValue() => Text?.Value ?? "";
}
