using System.Text;
using System.Text.RegularExpressions;
using Brinewake.Program.Sheets;

namespace Brinewake.Program.Checks.Tables;

/// <summary>
/// The game's tables, read out of the sheets by the game's own code. Everything that it complains about becomes a fault at the cell that its author
/// has to change.
/// </summary>
sealed partial class CheckedTables : ITableWatch, IDisposable
{
    readonly World world;
    readonly Dictionary<string, DataFile> files;
    readonly Dictionary<string, HashSet<string>> columns = [];
    readonly HashSet<string> asked = [];
    DataFile file;
    Row? row;
    string lastAsked = "";
    bool isExcused, hasMisspelled;

    public static CheckedTables Of(Workbook book)
    {
        var tables = new CheckedTables(book);
        if (!tables.hasMisspelled) return tables;
        tables.Dispose();
        book.Reopen();
        return new(book);
    }

    CheckedTables(Workbook book)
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

    /// <summary>Whether rows of this table were left out. Then those that follow or need them are not to blame.</summary>
    public bool LacksRows(string table) => Book.Incomplete.Contains(table);

    void Read(ITemplateList table)
    {
        (file, row, lastAsked) = (files[table.GetFileName()], null, "");
        // Other tables refuse a name that they have already.
        if (file.IsSettings || table is GameParameterTable)
            foreach (var setting in file.Rows.GroupBy(row => row.Name).SelectMany(rows => rows.Skip(1)))
                Book.Complain(setting.CellOf(""), $"'{setting.Name}' appears twice");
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
        var unread = sheet.Columns.Where(column => !known.Contains(column));
        // After a fault in a row the game does not ask for the columns that follow, so only one that resembles another is certain.
        if (LacksRows(sheet.Name)) unread = unread.Where(column => Nearest.To(column, known.Except(sheet.Columns)) != null).Take(1);
        foreach (var column in unread) hasMisspelled |= Book.ComplainOfUnread(sheet, column, known.Except(sheet.Columns));
    }

    // ---- what the game tells while it reads a row

    /// <summary>An error about the whole table belongs to the row that it names. A longer name may contain that of another row.</summary>
    void Hear(string error) => Stumble(row ?? file.Rows.SelectMany(row => row.Values, (row, text) => (row, text))
        .Where(cell => cell.text.Contains('_') && error.Contains(cell.text)).OrderByDescending(cell => cell.text.Length).FirstOrDefault().row, error);

    void ITableWatch.Begin(int number) => (row, lastAsked, isExcused) = (file.Rows[number - 1], "", false);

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
        var isConsequence = fault is BadDataException { NeedsRowsAbove: true } && LacksRows(file.Name);
        Book.Incomplete.Add(file.Name);
        if (row == null) Stumble(row, Explanation.Of(fault));
        else if (isConsequence) Book.LeaveOut(row.Sheet, row.Id);
        else Book.LeaveOut(row, column.Length > 0 ? row.CellOf(column) : row.CellWith(fault.Message), Explanation.Of(fault));
    }

    /// <summary>Runs the game's own code on a row, and reports its errors there. Returns the names that it asked for, or none if it failed.</summary>
    /// <param name="column">Where the fault probably is, if the error does not repeat anything from the row.</param>
    public IReadOnlySet<string> Try(string table, string id, Action use, string column = "")
    {
        (file, row, isExcused) = (files[table], Find(table, id), false);
        asked.Clear();
        try { use(); }
        catch (Exception fault)
        {
            Stumble(row, Explanation.Of(fault), column);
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

    Cell HeaderOf(string table) => new(Book.Open(table).Header);

    void Complain(string table, Row? about, string what, Cell? at = null)
    {
        // The game uses no settings out of a sheet with a fault.
        if (files.TryGetValue(table, out var data) && data.IsSettings && LacksRows(table)) return;
        if (about == null || !Book.NeedsLeftOut(about)) Book.Complain(at ?? about?.CellWith(what) ?? HeaderOf(table), what);
    }

    void Stumble(Row? about, string what, string column = "")
    {
        isExcused |= Book.NeedsLeftOut(what) || Book.IsLeftOut(what.Split("id=")[^1]);
        what = Unknown().Replace(what, unknown => $"'{unknown.Groups[2]}' is not in {unknown.Groups[1]}."
            + Nearest.Hint(unknown.Groups[2].Value, files.GetValueOrDefault(unknown.Groups[1].Value)?.Rows.Select(row => row.Id) ?? []));
        // Where the game looks in vain for a value, a similar word is probably meant to be it.
        if (about != null && Missing().Match(what) is { Success: true } missing
            && Nearest.To(missing.Groups[1].Value, about.Values.SelectMany(text => text.Split(',', ':'))) is { } similar)
            what += $". There is '{similar}'";
        if (about == null) Book.Complain(HeaderOf(file.Name), what);
        else if (!isExcused && !Book.NeedsLeftOut(about)) Book.Guess(about.CellWith(what, column), what);
    }

    /// <summary>Reports a fault in the cell whose text the sentence repeats.</summary>
    public void Complain(string table, string id, string what) => Complain(table, Find(table, id), what);

    /// <summary>Reports a cell that makes no sense as a whole. One reason is enough.</summary>
    public void ComplainAt(string table, string id, string column, string what)
    {
        if (Find(table, id) is not { } about) Book.Complain(HeaderOf(table), what);
        else if (!Book.NeedsLeftOut(about)) Book.Guess(about.CellOf(column), what);
    }

    public void Check<T>(string table, IEnumerable<T> rows, Func<T, IEnumerable<string>> names, Names known) where T : AbstractTemplate
    {
        foreach (var row in rows)
            foreach (var name in names(row))
                if (name.Length > 0 && !known.All.Contains(name)) Complain(table, row.id, name, known);
    }

    public void Check<T>(string table, IEnumerable<T> rows, Func<T, string> name, Names known) where T : AbstractTemplate =>
        Check(table, rows, row => [name(row)], known);

    public void Complain(string table, string id, string wrong, Names known)
    {
        if (!Book.IsLeftOut(wrong)) Complain(table, Find(table, id), known.Miss(wrong), Find(table, id)?.CellWith(wrong));
    }

    public void Dispose() => world.Dispose();

    [GeneratedRegex(@"\w+ not found in (\w+) with id=(\w+)")] private static partial Regex Unknown();
    [GeneratedRegex(@"^Key (\w+) not present")] private static partial Regex Missing();
}
