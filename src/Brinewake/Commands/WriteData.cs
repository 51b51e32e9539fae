/*
 * Writes each data file that the sheets produce, then copies the sheets' JSON files to the same
 * relative paths, so "old/a.json" keeps its subfolder. The copies come last and replace a
 * generated file of the same path.
 */
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Commands;

sealed class WriteData : ICommand
{
    public string Name => "write-data";
    public string Help => "writes the game's data files out of the sheets, as each build does";

    public int Run(string[] arguments)
    {
        WriteAll();
        return 0;
    }

    public static void WriteAll()
    {
        foreach (var file in DataFile.All) Write(file.Path, file.Write());
        // Files that only migrations use are written by hand in their final form.
        foreach (var file in Directory.EnumerateFiles(Sheet.Folder, "*.json", SearchOption.AllDirectories))
            Write(Path.Combine(DataFile.Folder, Path.GetRelativePath(Sheet.Folder, file)), File.ReadAllText(file));
    }

    /// <summary>
    /// Creates missing folders first, since WriteAllText does not, and overwrites an existing file.
    /// </summary>
    static void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
