using System.Collections.Concurrent;

namespace Brinewake.Core.Texts;

/// <summary>The texts shipped with the game: a folder per language in "texts", with a key and its text on each line.</summary>
public static class TextFiles
{
    [Shared("the files never change while the game runs")] static readonly ConcurrentDictionary<string, KeyValuePair<string, string>[]> read = new();

    public static KeyValuePair<string, string>[] Of(GameLanguage language) => read.GetOrAdd(Utils.WriteEnum(language), Read);

    /// <summary>Whether a language has any texts. Only reads the first of them.</summary>
    public static bool Has(GameLanguage language) => Lines(Utils.WriteEnum(language)).Any();

    static KeyValuePair<string, string>[] Read(string language) => [.. Lines(language).Select(Split)];

    static IEnumerable<string> Lines(string language)
    {
        var folder = Path.Combine(Folders.Content, "texts", language);
        if (!Directory.Exists(folder)) return [];
        return Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal).SelectMany(File.ReadLines).Where(IsText);
    }

    public static bool IsText(string line) => line.Length > 0 && !line.StartsWith("//", StringComparison.Ordinal);

    static KeyValuePair<string, string> Split(string line) =>
        line.Split(' ', 2) is [var key, var text] ? new(key, text) : new(line, "");
}
