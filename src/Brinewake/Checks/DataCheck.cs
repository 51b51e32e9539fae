/*
 * Compares the data files on disk with what the sheets would write now, and looks for tables and
 * sheets that were left out. Run uses one Workbook for all of it, since the sheets opened while
 * comparing tell Unread which ones are in use.
 */
using Brinewake.Program.Rivals;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks;

/// <summary>Data files: none was edited by hand, none is older than its sheet, and every sheet and table is loaded.</summary>
sealed class DataCheck : IContentCheck
{
    public string Name => "data";

    public IEnumerable<string> Run()
    {
        var book = new Workbook();
        var old = DataFile.All(book).Where(file => !File.Exists(file.Path) || File.ReadAllText(file.Path) != file.Write());
        // The order matters: old is a lazy query that works on the book while the first part is
        // built, and Unread asks afterwards which sheets were opened.
        return
        [
            .. old.Select(file => $"{new Cell(file.Sheet.Header)}: the game has an older version of this sheet. Run write-data").Distinct(),
            .. Forgotten.Select(table => $"{table.Name}.cs(1,1): stays empty until GameDataLoader.NewTables names it"),
            .. Unread(book),
        ];
    }

    /// <summary>Sheets with a name that nothing reads.</summary>
    static IEnumerable<string> Unread(Workbook book)
    {
        string[] read = [.. book.Opened.Select(sheet => sheet.Name), Rival.Sheet];
        // Paths become sheet names, so "shop/offers.tsv" in the folder is compared as
        // "shop/offers" on any system.
        return Directory.EnumerateFiles(Workbook.Folder, "*.tsv", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Workbook.Folder, file), null).Replace('\\', '/'))
            .Where(name => !read.Contains(name))
            .Select(name => $"sheets/{name}.tsv(1,1): nothing reads this sheet.{Nearest.Hint(name, read)}");
    }

    static IEnumerable<Type> Forgotten => GameCode.Types
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ITemplateList)))
        .Except(DataFile.Tables.Select(table => table.GetType()));
}
