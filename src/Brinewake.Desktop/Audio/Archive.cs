using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Brinewake.Desktop.Audio;

/// <summary>
/// Keeps finished recordings on the disk for the next start, since making them takes a processor several seconds. Music is also played from there.
/// </summary>
sealed class Archive
{
    readonly string folder;

    /// <param name="root">Holds nothing else: what older recipes made is thrown away.</param>
    public Archive(string root, string recipes)
    {
        folder = Path.Combine(root, Edition(recipes));
        if (!Directory.Exists(root)) return;
        foreach (var old in Directory.EnumerateDirectories(root))
            if (old != folder) Try(() => Directory.Delete(old, recursive: true));
    }

    static string Edition(string recipes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData([Synthesiser.Edition]);
        foreach (var file in Directory.EnumerateFiles(recipes, "*.txt").Order(StringComparer.Ordinal)) hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset().AsSpan(0, 8));
    }

    public Recording Take(Recipe recipe)
    {
        var path = Path.Combine(folder, recipe.Name);
        if (Open(recipe, path) is { } kept) return kept;
        var fresh = Synthesiser.Render(recipe);
        // A disk that is full or locked costs the next start some time, no more.
        return Try(() => Write(path, fresh)) && recipe.Loop && Open(recipe, path) is { } written ? written : fresh;
    }

    static Recording? Open(Recipe recipe, string path)
    {
        if (!File.Exists(path)) return null;
        Recording? opened = null;
        Try(() =>
        {
            var file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
            var whole = new Recording([], recipe.Stereo ? 2 : 1, recipe.Vary) { File = file };
            if (whole.Length == Synthesiser.LengthOf(recipe) * whole.Channels) opened = recipe.Loop ? whole : whole.InMemory();
            if (opened != whole) file.Dispose();
        });
        return opened;
    }

    /// <summary>Under another name until it is whole: the game may end at any moment, and two may run.</summary>
    static void Write(string path, Recording recording)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var unfinished = $"{path}.{Environment.ProcessId}";
        using (var file = File.Create(unfinished)) file.Write(MemoryMarshal.AsBytes(recording.Samples.AsSpan()));
        File.Move(unfinished, path, overwrite: true);
    }

    static bool Try(Action work)
    {
        try { work(); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }
}
