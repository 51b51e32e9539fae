/*
 * Compares the text files of all languages with the English ones, and the keys that code uses with
 * both. Run reads every line into a lookup by key and splits the keys into known ones, which have
 * an English text, and the rest. Unknown keys are reported with the nearest known one, while known
 * keys go to Faults, which compares their entries across languages.
 */
using System.Text.RegularExpressions;

namespace Brinewake.Program.Checks;

/// <summary>Texts: each key occurs once in every language, is not empty and has the same placeholders as in English.</summary>
sealed partial class TextsCheck : IContentCheck
{
    static readonly string folder = Path.Combine(Folders.Content, "texts");
    static readonly string english = Utils.WriteEnum(GameLanguage.English);

    /// <summary>
    /// Text is what follows the key in its line. A line with nothing but a key has an empty Text,
    /// which Faults reports.
    /// </summary>
    sealed record Entry(string Language, string Place, string Key, string Text);

    public string Name => "texts";

    public IEnumerable<string> Run()
    {
        // The game offers every language that has a folder, so each must be complete.
        var languages = Directory.EnumerateDirectories(folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal).ToArray();
        var texts = languages.SelectMany(Read).ToLookup(text => text.Key);
        var known = texts.Where(same => same.Any(text => text.Language == english)).Select(same => same.Key).ToHashSet();
        // Maps each key without an English text to the known key most like it. If another language
        // has 'shop_titel' for 'shop_title', the slip is reported once: 'shop_title' then gets an
        // empty list of languages below, so it is not also called missing.
        var misspelled = texts.Select(same => same.Key).Where(key => !known.Contains(key)).ToDictionary(key => key, key => Nearest.To(key, known));
        return
        [
            .. misspelled.Select(wrong => $"{texts[wrong.Key].First().Place}: '{wrong.Key}' has no English text.{Nearest.Hint(wrong.Key, known)}"),
            .. texts.Where(same => known.Contains(same.Key)).SelectMany(same => Faults(same, misspelled.ContainsValue(same.Key) ? [] : languages)),
            .. from use in CodeTexts.HandedTo(GameCode.Types, NamesText)
               where use.Text.Length > 0 && !known.Contains(use.Text)
               select $"{use.Place}: '{use.Text}' has no text.{Nearest.Hint(use.Text, known)}",
        ];
    }

    /// <summary>
    /// Files are read in ordinal order, which settles which of two entries with the same key is the
    /// first and which the repeated one. Index counts from zero, so the place adds one.
    /// </summary>
    static IEnumerable<Entry> Read(string language) =>
        from file in Directory.EnumerateFiles(Path.Combine(folder, language), "*.txt").Order(StringComparer.Ordinal)
        from line in File.ReadLines(file).Index()
        where TextFiles.IsText(line.Item)
        let key = line.Item.Split(' ')[0]
        select new Entry(language, $"{Path.GetRelativePath(Folders.Content, file)}({line.Index + 1},1)", key, line.Item[key.Length..]);

    /// <summary>
    /// Needs an English entry among those given, as First throws without one. The caller passes
    /// known keys only.
    /// </summary>
    static IEnumerable<string> Faults(IEnumerable<Entry> same, string[] languages)
    {
        var original = same.First(text => text.Language == english);
        foreach (var text in same)
        {
            if (text.Text.Length == 0) yield return $"{text.Place}: '{text.Key}' has no text";
            else if (Places(text.Text) is var places && places != Places(original.Text))
                yield return $"{text.Place}: '{text.Key}' is to have the places {Places(original.Text)}, not {places}";
        }
        // Within a language the first entry stands, and each later one is reported at its own
        // place.
        foreach (var twice in same.GroupBy(text => text.Language).SelectMany(texts => texts.Skip(1)))
            yield return $"{twice.Place}: '{twice.Key}' has a text already";
        // An empty array of languages yields nothing here, which is how the caller silences this
        // message.
        if (languages.Except(same.Select(text => text.Language)).ToArray() is { Length: > 0 } missing)
            yield return $"{original.Place}: '{original.Key}' is missing in {string.Join(", ", missing)}";
    }

    /// <summary>
    /// Accepts any name that ends in 'textId', in upper or lower case, such as 'hintTextId', but
    /// 'titleId' only in exactly this spelling.
    /// </summary>
    static bool NamesText(string name) => name.EndsWith("textId", StringComparison.OrdinalIgnoreCase) || name is "titleId";

    /// <summary>The placeholders and word forms in a text. Other languages may use another order or have an additional singular form.</summary>
    static string Places(string text) =>
        string.Join(" ", Place().Matches(text.Split(" // ")[^1]).Select(match => match.Value).Order(StringComparer.Ordinal));

    /// <summary>
    /// Finds the start of a placeholder, a word directly before a bracket, and each bar. '{1} has
    /// {0} s[a|b]' gives 's[ {0 {1 |' once sorted. What follows the number in a placeholder is not
    /// compared, so '{0}' equals '{0:N0}'.
    /// </summary>
    [GeneratedRegex(@"\{\d+|\w*\[|\|")] private static partial Regex Place();
}
