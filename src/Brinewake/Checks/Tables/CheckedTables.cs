using System.Text;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks.Tables;

/// <summary>
/// The game's tables, read out of the sheets by the game's own code. Everything that it complains about becomes a fault at the cell that its author
/// has to change.
/// </summary>
sealed class CheckedTables : ITableWatch, IDisposable
{
    readonly World world;
    readonly Dictionary<string, DataFile> files;
    readonly Dictionary<string, HashSet<string>> columns = [];
    readonly HashSet<string> asked = [];
    DataFile file;
    Row? row;
    string lastAsked = "";

    public CheckedTables(Workbook book)
    {
        Book = book;
        world = new World(1, new Services().Add<ITableWatch>(this));
        world.Log.Written += (kind, text) => { if (kind != LogKind.Info) Hear(text.Split('\n')[0]); };
        files = DataFile.All(book).ToDictionary(file => file.Name);
        var tables = GameDataLoader.NewTables();
        GameDataLoader.Instance.Use(tables);
        file = files[tables[0].GetFileName()];
        foreach (var table in tables) Read(table);
        (file, row) = (files[nameof(RewardTemplateList)], null);
        RewardTemplateList.Instance.CheckAlternateRewards();
        foreach (var sheet in book.Opened.ToArray()) CheckColumns(sheet);
    }

    public Workbook Book { get; }
    public IEnumerable<DataFile> Files => files.Values;

    void Read(ITemplateList table)
    {
        (file, row, lastAsked) = (files[table.GetFileName()], null, "");
        using var data = new MemoryStream(Encoding.UTF8.GetBytes(file.Write()));
        try { table.Load(data); }
        catch (BadDataException fault) { Refuse(fault.InnerException ?? fault); }
    }

    /// <summary>Every column must be read by the game, or by the code that calculates rows.</summary>
    void CheckColumns(Sheet sheet)
    {
        if (sheet.Columns is [""]) return;
        HashSet<string> known = [.. sheet.Read];
        if (files.TryGetValue(sheet.Name, out var data) && data.Rows.Any(row => !row.IsCalculated))
            known.UnionWith([.. data.Declared, .. columns.GetValueOrDefault(sheet.Name) ?? []]);
        foreach (var column in sheet.Columns.Where(column => !known.Contains(column)))
            Book.Complain(new(sheet.Header, column), $"nothing reads this column.{Nearest.Hint(column, known.Except(sheet.Columns))}");
    }

    // ---- what the game tells while it reads a row

    /// <summary>An error about the whole table belongs to the row that it names.</summary>
    void Hear(string error) =>
        Complain(file.Name, row ?? file.Rows.FirstOrDefault(row => row.Values.Any(text => text.Contains('_') && error.Contains(text))), error);

    void ITableWatch.Begin(int number) => (row, lastAsked) = (file.Rows[number - 1], "");

    void ITableWatch.Ask(string name)
    {
        lastAsked = name;
        columns.Entry(file.Name).Add(name);
        asked.Add(name);
    }

    public void Refuse(Exception fault)
    {
        var column = (fault as BadDataException)?.Column ?? lastAsked;
        // The sheet of some settings has a line for each instead of a column.
        if (file.IsSettings) (row, column) = (Find(file.Name, column), "");
        if (row == null) Complain(file.Name, row, Explanation.Of(fault));
        else Book.LeaveOut(column.Length > 0 ? row.CellOf(column) : row.CellWith(fault.Message), Explanation.Of(fault));
    }

    /// <summary>Runs the game's own code on a row, and reports its errors there. Returns the names that it asked for, or none if it failed.</summary>
    /// <param name="column">Where the fault probably is, if the error does not repeat anything from the row.</param>
    public IReadOnlySet<string> Try(string table, string id, Action use, string column = "")
    {
        (file, row) = (files[table], Find(table, id));
        asked.Clear();
        try { use(); }
        catch (Exception fault)
        {
            Complain(table, row, Explanation.Of(fault), row?.CellWith(Explanation.Of(fault), column));
            asked.Clear();
        }
        row = null;
        return asked;
    }

    // ---- faults

    /// <summary>The row of a data file, or of a sheet that the game does not load.</summary>
    Row? Find(string table, string id)
    {
        var (rows, key) = files.TryGetValue(table, out var data) ? (data.Rows, data.IsSettings ? "key" : "id") : (Book.Read(table), "id");
        return rows.FirstOrDefault(row => row.GetValueOrDefault(key) == id);
    }

    void Complain(string table, Row? about, string what, Cell? at = null)
    {
        if (about?.Values.Any(Book.NeedsLeftOut) != true) Book.Complain(at ?? about?.CellWith(what) ?? new(Book.Open(table).Header), what);
    }

    /// <summary>Reports a fault in the cell whose text the sentence repeats.</summary>
    public void Complain(string table, string id, string what) => Complain(table, Find(table, id), what);

    public void ComplainAt(string table, string id, string column, string what) =>
        Complain(table, Find(table, id), what, Find(table, id)?.CellOf(column));

    public void Check<T>(string table, IEnumerable<T> rows, Func<T, IEnumerable<string>> names, Names known) where T : AbstractTemplate
    {
        foreach (var row in rows)
            foreach (var name in names(row))
                if (name.Length > 0 && !known.All.Contains(name)) Complain(table, row.id, name, known);
    }

    public void Check<T>(string table, IEnumerable<T> rows, Func<T, string> name, Names known) where T : AbstractTemplate =>
        Check(table, rows, row => [name(row)], known);

    public void Complain(string table, string id, string wrong, Names known) =>
        Complain(table, Find(table, id), known.Miss(wrong), Find(table, id)?.CellWith(wrong));

    public void Dispose() => world.Dispose();
}
