namespace Brinewake.Program.Checks;

/// <summary>Texts: each key once in a language, each with a text, and each known in English.</summary>
sealed class TextsCheck : IContentCheck
{
    public string Name => "texts";

    public IEnumerable<string> Run()
    {
        var folder = Path.Combine(Folders.Content, "texts");
        var english = TextFiles.Of(GameLanguage.English).Select(text => text.Key).ToHashSet();
        foreach (var language in Directory.EnumerateDirectories(folder))
        {
            var seen = new HashSet<string>();
            foreach (var file in Directory.EnumerateFiles(language, "*.txt").Order(StringComparer.Ordinal))
                foreach (var (line, number) in File.ReadLines(file).Select((line, index) => (line, index + 1)).Where(one => TextFiles.IsText(one.line)))
                {
                    var key = line.Split(' ')[0];
                    var place = $"{Path.GetRelativePath(Folders.Content, file)}({number},1)";
                    if (!seen.Add(key)) yield return $"{place}: '{key}' has a text already";
                    if (!english.Contains(key)) yield return $"{place}: '{key}' has no English text";
                    if (key.Length == line.Length) yield return $"{place}: '{key}' has no text";
                }
        }
    }
}
