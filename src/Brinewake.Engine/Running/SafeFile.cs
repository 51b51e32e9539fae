namespace Brinewake.Engine.Running;

/// <summary>
/// Files that are complete at any moment: the new one is written beside the old one, then swapped in, and the old one is kept as a backup.
/// </summary>
public static class SafeFile
{
    const string New = ".new", Old = ".bak";
    const int MostTries = 10;
    static readonly TimeSpan glance = TimeSpan.FromMilliseconds(10);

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
            Retry(() =>
            {
                if (File.Exists(path)) File.Replace(path + New, path, path + Old);
                else File.Move(path + New, path);
            });
        }
        // No permission, or on Windows another program has the file open.
        catch (UnauthorizedAccessException fault) { throw new IOException(fault.Message, fault); }
    }

    /// <summary>
    /// Tries again for a moment: on Windows, a file cannot be replaced or deleted while a virus scanner reads it.
    /// </summary>
    static void Retry(Action work)
    {
        for (var tries = 1; ; tries++)
            try
            {
                work();
                return;
            }
            catch (Exception fault) when (OperatingSystem.IsWindows() && tries < MostTries && fault is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(glance);
            }
    }

    /// <summary>Deletes the backups first, so that no older state can come back.</summary>
    public static void Delete(string path)
    {
        try
        {
            foreach (var file in new[] { path + Old, path + New, path }) Retry(() => File.Delete(file));
        }
        catch (UnauthorizedAccessException fault) { throw new IOException(fault.Message, fault); }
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
