using Brinewake.Program.Sheets;

namespace Brinewake.Program.Commands;

sealed class WriteDataCommand : ICommand
{
    public string Name => "write-data";
    public string Help => "writes the game's data files out of the sheets, as each build does";

    /// <summary>Faults do not stop the build, or nobody could start the command that finds them all.</summary>
    public int Run(string[] arguments)
    {
        foreach (var fault in WriteAll()) Console.WriteLine(fault.Replace("): ", "): warning : "));
        return 0;
    }

    /// <summary>Returns what could not be written and was left out.</summary>
    public static IReadOnlyCollection<string> WriteAll()
    {
        var book = new Workbook();
        foreach (var file in DataFile.All(book)) Write(file.Path, file.Write());
        // Files that only migrations use are written by hand in their final form.
        foreach (var file in Directory.EnumerateFiles(Workbook.Folder, "*.json", SearchOption.AllDirectories))
            Write(Path.Combine(DataFile.Folder, Path.GetRelativePath(Workbook.Folder, file)), File.ReadAllText(file));
        // The build compares this file with the sheets. While it is older, each build names the faults again, and publishing is refused.
        if (book.Faults.Count > 0) File.SetLastWriteTimeUtc(Path.Combine(DataFile.Folder, "GameParameters.json"), DateTime.UnixEpoch);
        return book.Faults;
    }

    static void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
