using System.Globalization;

namespace Brinewake.Engine.Hearing;

/// <summary>
/// Reads length, loop and category of each sound from the recipes. The game needs them even without a loudspeaker. A line is "name seconds [loop]
/// [music] [restarts] [leads] [with=NAME] [many=NAME] [rest=SECONDS] ...".
/// </summary>
public static class SoundFiles
{
    public const string MusicCategory = "_Music", SoundCategory = "_Sound";

    public static IReadOnlyDictionary<string, SoundInfo> Read(string folder)
    {
        var known = new Dictionary<string, SoundInfo>();
        if (!Directory.Exists(folder)) return known;
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
            foreach (var line in File.ReadLines(file))
                if (line.Length > 0 && char.IsLetter(line[0])) Add(known, line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        return known;
    }

    /// <summary>The sound file that replaces the recipe of the same name, if there is one.</summary>
    public static string? Find(string folder, string name) =>
        Directory.EnumerateFiles(folder, name + ".*", SearchOption.AllDirectories)
            .FirstOrDefault(file => Path.GetExtension(file) is ".wav" or ".ogg" or ".mp3");

    static void Add(Dictionary<string, SoundInfo> known, string[] words) =>
        known.Add(words[0], new(float.Parse(words[1], CultureInfo.InvariantCulture), words.Contains("loop"),
            words.Contains("music") ? MusicCategory : SoundCategory)
        {
            Restarts = words.Contains("restarts"),
            Leads = words.Contains("leads"),
            Many = Setting(words, "many=") ?? "",
            With = Setting(words, "with=") ?? "",
            Rest = Setting(words, "rest=") is { } rest ? float.Parse(rest, CultureInfo.InvariantCulture) : 0,
        });

    static string? Setting(string[] words, string name) => Array.Find(words, word => word.StartsWith(name, StringComparison.Ordinal))?[name.Length..];
}
