/*
 * Gives a test a new folder on disk and deletes it with its contents on Dispose. Write creates
 * missing subfolders, so a relative path such as Templates/a.json works.
 */
namespace Brinewake.Game.Tests;

public sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brinewake").FullName;

    public void Write(string file, string text)
    {
        var path = System.IO.Path.Combine(Path, file);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
