namespace Brinewake.Core;

/// <summary>The game's template files. They never change once read, so all games of a process share them.</summary>
public static class GameContent
{
    [Shared("never changes once read")] static readonly Lazy<Content> shared = new(Read);
    public static Content Shared => shared.Value;

    public static Content Read()
    {
        var content = new Content(Folders.Content, typeof(GameContent).Assembly);
        if (TextKeys() is { Count: > 0 } texts) content.Know<TextKey>(texts);
        return content;
    }

    static HashSet<string> TextKeys()
    {
        var folder = Path.Combine(Folders.Content, "texts", "en");
        if (!Directory.Exists(folder)) return [];
        return [.. Directory.EnumerateFiles(folder, "*.txt").SelectMany(File.ReadLines)
            .Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', '\t')[0])];
    }
}
