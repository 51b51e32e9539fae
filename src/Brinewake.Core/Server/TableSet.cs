using System.IO.Compression;

namespace Brinewake.Core.Server;

/// <summary>Design tables sent by the server as a zip archive.</summary>
static class TableSet
{
    const long LargestSize = 100 << 20;

    /// <summary>Replaces the whole folder. If the archive has any fault, the folder is left unchanged.</summary>
    /// <returns>False if the archive is empty, as from the local server, which has no tables of its own.</returns>
    public static bool Unpack(byte[] packed, string folder)
    {
        var fresh = folder + ".new";
        Clear(fresh);
        using (var archive = new ZipArchive(new MemoryStream(packed)))
        {
            if (archive.Entries.Count == 0) return false;
            var left = LargestSize;
            foreach (var entry in archive.Entries) left -= Unpack(entry, fresh, left);
        }
        Swap(fresh, folder);
        return true;
    }

    static long Unpack(ZipArchiveEntry entry, string folder, long room)
    {
        var path = Path.GetFullPath(Path.Combine(folder, entry.FullName));
        if (!path.StartsWith(Path.GetFullPath(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new InvalidDataException($"'{entry.FullName}' would leave the folder of the tables");
        if (entry.Name.Length == 0) return 0;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var from = entry.Open();
        using var to = File.Create(path);
        var (buffer, size) = (new byte[65536], 0L);
        // The size declared in the archive may be wrong.
        for (int read; (read = from.Read(buffer)) > 0; to.Write(buffer, 0, read))
            if ((size += read) > room) throw new InvalidDataException("The tables are too large");
        return size;
    }

    static void Swap(string fresh, string folder)
    {
        var old = folder + ".old";
        Clear(old);
        if (Directory.Exists(folder)) Directory.Move(folder, old);
        Directory.Move(fresh, folder);
        Clear(old);
    }

    static void Clear(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
