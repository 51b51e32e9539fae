using Brinewake.Program.Sheets;

namespace Brinewake.Program.Commands;

sealed class WriteData : ICommand
{
    public string Name => "write-data";
    public string Help => "writes the game's data files out of the sheets";

    public int Run(string[] arguments)
    {
        foreach (var file in DataFile.All)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file.Path)!);
            File.WriteAllText(file.Path, file.Write());
        }
        return 0;
    }
}
