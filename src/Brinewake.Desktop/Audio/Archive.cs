using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Brinewake.Desktop.Audio;

/// <summary>
/// Keeps synthesised recordings on disk for the next start, since creating them takes several seconds of processor time. They are also played from
/// there, which saves memory.
/// </summary>
sealed class Archive
{
    /// <summary>Recordings need about 190 MB. The last room on a disk belongs to the player's progress.</summary>
    const long LeastRoom = 256L << 20;
    const string Unfinished = ".new";

    readonly string folder;

    /// <param name="root">Must contain nothing else: recordings made from older recipes are deleted.</param>
    public Archive(string root, string recipes)
    {
        folder = Path.Combine(root, Edition(recipes));
        if (!Directory.Exists(root)) return;
        foreach (var old in Directory.EnumerateDirectories(root))
            if (old != folder) Try(() => Directory.Delete(old, recursive: true));
        if (!Directory.Exists(folder)) return;
        foreach (var unfinished in Directory.EnumerateFiles(folder, "*" + Unfinished)) Try(() => File.Delete(unfinished));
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
        // If the disk is nearly full or locked, the sounds are only created again at the next start.
        return Try(() => Write(path, fresh)) && Open(recipe, path) is { } written ? written : fresh;
    }

    static Recording? Open(Recipe recipe, string path)
    {
        if (!File.Exists(path)) return null;
        Recording? opened = null;
        Try(() =>
        {
            var file = File.OpenHandle(path, share: FileShare.Read | FileShare.Delete);
            var whole = new Recording([], recipe.Stereo ? 2 : 1, recipe.Vary) { File = file, Takes = recipe.Takes };
            if (whole.Length == Synthesiser.LengthOf(recipe) * whole.Channels * recipe.Takes) opened = whole;
            else file.Dispose();
        });
        return opened;
    }

    /// <summary>Written under a temporary name first, since the game may end at any moment or run twice.</summary>
    static void Write(string path, Recording recording)
    {
        var place = Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new DriveInfo(place.FullName).AvailableFreeSpace < LeastRoom) throw new IOException("The disk is nearly full.");
        var unfinished = $"{path}.{Environment.ProcessId}{Unfinished}";
        using (var file = File.Create(unfinished)) file.Write(MemoryMarshal.AsBytes(recording.Samples.AsSpan()));
        File.Move(unfinished, path, overwrite: true);
    }

    static bool Try(Action work)
    {
        try { work(); }
        // On Windows, DriveInfo refuses network folders with an ArgumentException.
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException) { return false; }
        return true;
    }
}
