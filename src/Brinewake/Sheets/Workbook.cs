namespace Brinewake.Program.Sheets;

/// <summary>All sheets, each opened once, with the faults that are found while their rows are made.</summary>
/// <param name="read">Returns the text of a sheet, or null if there is none of this name.</param>
sealed class Workbook(Func<string, string?> read)
{
    readonly Dictionary<string, Sheet> sheets = [];
    readonly List<(Cell At, string What, bool IsGuess)> faults = [];
    readonly HashSet<string> leftOut = [];
    readonly Dictionary<(string Sheet, string Column), string> meant = [];

    public static string Folder => Path.Combine(Folders.Content, "sheets");

    /// <summary>The game's own sheets.</summary>
    public Workbook() : this(name => Path.Combine(Folder, name + ".tsv") is var path && File.Exists(path) ? File.ReadAllText(path) : null) { }

    public IReadOnlyCollection<Sheet> Opened => sheets.Values;

    /// <summary>
    /// Every fault once. A guess is left out if something else is wrong in its cell, or for a whole line anywhere in it, and so are rows that take a
    /// wrong word over from the cell that is reported.
    /// </summary>
    public IReadOnlyCollection<string> Faults
    {
        get
        {
            HashSet<Cell> explained = [];
            HashSet<string> told = [];
            bool IsNews((Cell At, string What, bool IsGuess) fault)
            {
                var isForLine = fault.At.Column.Length == 0;
                if (fault.IsGuess && explained.Contains(fault.At) || isForLine && told.Contains(fault.What)) return false;
                explained.UnionWith([fault.At, new(fault.At.Line)]);
                if (fault.IsGuess || !isForLine) told.Add(fault.What);
                return true;
            }
            return [.. faults.OrderBy(fault => fault.IsGuess).ThenBy(fault => fault.At.Column.Length == 0).Where(IsNews)
                .Select(fault => $"{fault.At}: {fault.What}").Distinct()];
        }
    }

    /// <summary>Tables and sheets that lack a row because of its faults.</summary>
    public HashSet<string> Incomplete { get; } = [];

    public bool IsLeftOut(string id) => leftOut.Contains(id);

    /// <summary>Whether a text names a row that was left out. Then it is not to blame for what is missing.</summary>
    public bool NeedsLeftOut(string text) =>
        // Single words such as "crew" mean other things, too.
        leftOut.Any(name => name.Contains('_') && text.Contains(name));

    public bool NeedsLeftOut(Row row) => row.Values.Any(NeedsLeftOut);

    public void Complain(Cell at, string what) => faults.Add((at.InSheet, what, IsGuess: false));

    /// <summary>Reports a fault that may be the consequence of another one.</summary>
    public void Guess(Cell at, string what) => faults.Add((at.InSheet, what, IsGuess: true));

    /// <summary>Reports a row that cannot be used, unless it only lacks another one.</summary>
    public void LeaveOut(Row row, Cell at, string what)
    {
        if (!NeedsLeftOut(what)) Guess(at, what);
        LeaveOut(row.Sheet, row.Id);
        LeaveOut(row.Sheet, row.Name);
    }

    public void LeaveOut(Sheet sheet, string name)
    {
        Incomplete.Add(sheet.Name);
        leftOut.Add(name.Split('{')[0]);
    }

    /// <summary>Returns whether the column that nothing reads is probably a misspelled one.</summary>
    public bool ComplainOfUnread(Sheet sheet, string column, IEnumerable<string> known)
    {
        Complain(new(sheet.Header, column), "nothing reads this column." + Nearest.Hint(column, known));
        return Nearest.To(column, known) is { } name && meant.TryAdd((sheet.Name, column), name);
    }

    /// <summary>Reads all sheets again, now with misspelled columns as they were meant. Otherwise they would be missing in every row.</summary>
    public void Reopen()
    {
        faults.RemoveAll(fault => !meant.ContainsKey((fault.At.Line.Sheet.Name, fault.At.Column)) || fault.At.Line.Number > 1);
        leftOut.Clear();
        Incomplete.Clear();
        sheets.Clear();
    }

    public string ColumnMeant(string sheet, string column) => meant.GetValueOrDefault((sheet, column), column);

    public Sheet Open(string name) =>
        sheets.TryGetValue(name, out var sheet) ? sheet : sheets[name] = new(this, name, read(name) ?? "");

    /// <summary>Reads all rows with shared values filled in. Returns no rows if the sheet does not exist.</summary>
    public List<Row> Read(string name) => Open(name).MakeRows();

    public IEnumerable<Row> Each(string name, Func<Row, Row> make) => Each(name, row => [make(row)]);

    /// <summary>Calculates rows from each row of a sheet. If this fails for one of them, it is reported and left out.</summary>
    public IEnumerable<Row> Each(string name, Func<Row, IEnumerable<Row>> make) => Read(name).SelectMany(row =>
    {
        try { return [.. make(row)]; }
        catch (Exception fault) when (fault is SystemException or BadDataException)
        {
            LeaveOut(row, row.LastRead, Explanation.Of(fault));
            return Array.Empty<Row>();
        }
    });
}
