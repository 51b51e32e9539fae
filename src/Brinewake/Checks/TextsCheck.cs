using System.Text.RegularExpressions;

namespace Brinewake.Program.Checks;

/// <summary>Texts: each key occurs once per language, is not empty, exists in English and has the same placeholders there.</summary>
sealed partial class TextsCheck : IContentCheck
{
    static readonly string folder = Path.Combine(Folders.Content, "texts");
    readonly Dictionary<string, string> english = TextFiles.Of(GameLanguage.English).DistinctBy(text => text.Key).ToDictionary();

    public string Name => "texts";

    public IEnumerable<string> Run()
    {
        foreach (var language in Directory.EnumerateDirectories(folder))
        {
            var seen = new HashSet<string>();
            foreach (var file in Directory.EnumerateFiles(language, "*.txt").Order(StringComparer.Ordinal))
                foreach (var (line, number) in File.ReadLines(file).Select((line, index) => (line, index + 1))
                    .Where(one => TextFiles.IsText(one.line)))
                {
                    var key = line.Split(' ')[0];
                    var place = $"{Path.GetRelativePath(Folders.Content, file)}({number},1)";
                    if (!seen.Add(key)) yield return $"{place}: '{key}' has a text already";
                    if (!english.TryGetValue(key, out var original)) yield return $"{place}: '{key}' has no English text";
                    else if (Places(line[key.Length..]) is var places && places != Places(original))
                        yield return $"{place}: '{key}' is to have the places {Places(original)}, not {places}";
                    if (key.Length == line.Length) yield return $"{place}: '{key}' has no text";
                }
            // The game offers every language that has a folder, so each must be complete.
            foreach (var missing in english.Keys.Except(seen)) yield return $"texts/{Path.GetFileName(language)}(1,1): '{missing}' is missing";
        }
        foreach (var (place, key) in CodeTexts.HandedTo(GameCode.Types, NamesText))
            if (key.Length > 0 && !english.ContainsKey(key)) yield return $"{place}: '{key}' has no text";
    }

    static bool NamesText(string name) => name.EndsWith("textId", StringComparison.OrdinalIgnoreCase) || name is "titleId";

    /// <summary>The placeholders and word forms in a text. Other languages may use another order or have an additional singular form.</summary>
    static string Places(string text) =>
        string.Join(" ", Place().Matches(text.Split(" // ")[^1]).Select(match => match.Value).Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\d+|\w*\[|\|")] private static partial Regex Place();
}
