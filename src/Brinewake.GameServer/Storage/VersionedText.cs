using System.Globalization;
using System.Text;

namespace Brinewake.GameServer.Storage;

/// <summary>Keeps the last versions of a text as files. Each file is always complete, and they remain if the database is lost.</summary>
sealed class VersionedText(string folder, Func<string, bool> isSound, ServerOptions options)
{
    const int Kept = 20, KeptDays = 30;
    const string Text = ".json", Deleted = ".deleted";

    /// <summary>Each version is a file whose name contains its number, its day and, if the text arrived too late, a mark.</summary>
    sealed record Version(string File, long Number, string Day, bool Late)
    {
        public string Month => string.Concat(Day.Take("yyyyMM".Length));

        public static Version? Of(string path) => Path.GetFileNameWithoutExtension(path).Split('-') is [var number, var day, ..] parts
            && Path.GetExtension(path) is Text or Deleted && long.TryParse(number, CultureInfo.InvariantCulture, out var count)
                ? new(path, count, day, parts.Length > 2) : null;
    }

    List<Version> All() => !Directory.Exists(folder) ? []
        : [.. Directory.EnumerateFiles(folder).Select(Version.Of).OfType<Version>().OrderByDescending(version => version.Number)];

    public long Newest => All().FirstOrDefault()?.Number ?? 0;

    /// <summary>Reads the newest valid version. The text is "" if it was deleted; the result is null if there never was one.</summary>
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

    /// <summary>If the program is killed, either the old or the new file remains, never an incomplete one.</summary>
    public static void WriteWhole(string path, string text)
    {
        using (var file = new FileStream(path + ".new", FileMode.Create))
        {
            file.Write(Encoding.UTF8.GetBytes(text));
            file.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Keeps the newest versions, the last one of each of the days before them, and the last one of every earlier month.</summary>
    void Thin()
    {
        var periods = new HashSet<string>();
        foreach (var version in All().Skip(Kept))
            if (version.Late || !periods.Add(periods.Count < KeptDays ? version.Day : version.Month)) Delete(version.File);
    }

    /// <summary>On Windows, a file that another program has open cannot be deleted. A later save does it.</summary>
    static void Delete(string file)
    {
        try { File.Delete(file); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
    }
}
