using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks;

/// <summary>Data files: none was edited by hand, none is older than its sheet, and every table is loaded.</summary>
sealed class DataCheck : IContentCheck
{
    public string Name => "data";

    public IEnumerable<string> Run() => DataFile.All(new())
        .Where(file => !File.Exists(file.Path) || File.ReadAllText(file.Path) != file.Write())
        .Select(file => $"{new Cell(file.Sheet.Header)}: the game has an older version of this sheet. Run write-data")
        .Distinct()
        .Concat(Forgotten.Select(table => $"{table.Name}.cs(1,1): stays empty until GameDataLoader.NewTables names it"));

    static IEnumerable<Type> Forgotten => GameCode.Types
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ITemplateList)))
        .Except(DataFile.Tables.Select(table => table.GetType()));
}
