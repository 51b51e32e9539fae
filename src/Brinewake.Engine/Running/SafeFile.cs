namespace Brinewake.Engine.Running;

/// <summary>
/// Files that are complete at any moment: the new one is written beside the old one, then swapped in, and the old one is kept as a backup.
/// </summary>
public static class SafeFile
{
    const string New = ".new", Old = ".bak";

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (var stream = new FileStream(path + New, FileMode.Create))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            if (File.Exists(path)) File.Replace(path + New, path, path + Old);
            else File.Move(path + New, path);
        }
        // No permission, or on Windows another program, such as a virus scanner, has the file open.
        catch (UnauthorizedAccessException fault) { throw new IOException(fault.Message, fault); }
    }

    /// <summary>Deletes the backups first, so that no older state can come back.</summary>
    public static void Delete(string path)
    {
        foreach (var file in new[] { path + Old, path + New, path }) File.Delete(file);
    }

    /// <summary>The file or, if "read" cannot use it, its backup. Null if neither can be read.</summary>
    public static T? Read<T>(string path, Func<byte[], T?> read, Action<string>? damaged = null) where T : class
    {
        foreach (var candidate in new[] { path, path + Old })
        {
            if (!File.Exists(candidate)) continue;
            try
            {
                if (read(File.ReadAllBytes(candidate)) is { } found) return found;
            }
            catch (Exception fault) when (fault is not OutOfMemoryException)
            {
                damaged?.Invoke($"{candidate} cannot be read: {fault.Message}");
            }
        }
        return null;
    }
}
