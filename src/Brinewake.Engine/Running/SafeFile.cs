namespace Brinewake.Engine.Running;

/// <summary>Files that are whole at any moment: written beside, then swapped, with the one before kept as a copy.</summary>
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
        // Where nobody may write, and on Windows also while another program, a virus scanner say, has the file open.
        catch (UnauthorizedAccessException fault) { throw new IOException(fault.Message, fault); }
    }

    /// <summary>The copies go first, so that no older state ever comes back.</summary>
    public static void Delete(string path)
    {
        foreach (var file in new[] { path + Old, path + New, path }) File.Delete(file);
    }

    /// <summary>The file or, where "read" cannot take it, the copy before it. Null when neither serves.</summary>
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
