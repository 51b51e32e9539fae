using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks;

/// <summary>Data files: nobody has changed one by hand, and none is older than its sheet.</summary>
sealed class DataCheck : IContentCheck
{
    public string Name => "data";

    public IEnumerable<string> Run() => DataFile.All
        .Where(file => !File.Exists(file.Path) || File.ReadAllText(file.Path) != file.Write())
        .Select(file => $"data/{file.Name}.json(1,1): differs from its sheet. Run write-data");
}
