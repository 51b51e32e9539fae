using System.Globalization;
using System.Text;

namespace Brinewake.GameServer.Storage;

/// <summary>The last versions of one text as files: whole at any moment, and still there when the database is not.</summary>
sealed class Generations(string folder, Func<string, bool> isSound, ServerOptions options)
{
    const int Kept = 20;
    const string Text = ".json", Deleted = ".deleted";

    /// <summary>One file a version: its number, its day and, for a text that came too late, a mark.</summary>
    sealed record Version(string File, long Number, string Day, bool Late)
    {
        public static Version? Of(string path) => Path.GetFileNameWithoutExtension(path).Split('-') is [var number, var day, ..] parts
            && Path.GetExtension(path) is Text or Deleted && long.TryParse(number, CultureInfo.InvariantCulture, out var count)
                ? new(path, count, day, parts.Length > 2) : null;
    }

    List<Version> All() => !Directory.Exists(folder) ? []
        : [.. Directory.EnumerateFiles(folder).Select(Version.Of).OfType<Version>().OrderByDescending(version => version.Number)];

    public long Newest => All().FirstOrDefault()?.Number ?? 0;

    /// <summary>The newest version that is whole. A text of "" was deleted; null where there never was one.</summary>
    public (long Number, string Text)? Read()
    {
        var current = All().Where(version => !version.Late).ToList();
        foreach (var version in current)
        {
            if (version.File.EndsWith(Deleted, StringComparison.Ordinal)) return (version.Number, "");
            var text = File.ReadAllText(version.File);
            if (isSound(text)) return (version.Number, text);
            options.Log($"{version.File} is damaged; the version before it is taken");
        }
        return current.Count == 0 ? null : throw new IOException($"None of the {current.Count} versions in {folder} can be read");
    }

    public void Write(long number, string text, bool late)
    {
        Directory.CreateDirectory(folder);
        var day = options.Clock.GetUtcNow().ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        var path = Path.Combine(folder, $"{number:D8}-{day}{(late ? "-late" : "")}{(text.Length == 0 ? Deleted : Text)}");
        WriteWhole(path, text);
        Thin();
    }

    /// <summary>A sudden end leaves the file before or the new one, never half of one.</summary>
    public static void WriteWhole(string path, string text)
    {
        using (var file = new FileStream(path + ".new", FileMode.Create))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Keeps the newest ones and, of each day before, the last.</summary>
    void Thin()
    {
        var days = new HashSet<string>();
        foreach (var version in All().Skip(Kept))
            if (version.Late || !days.Add(version.Day)) File.Delete(version.File);
    }
}
