namespace Brinewake.Program.Sheets;

/// <summary>All sheets, each opened once, with the faults that are found while their rows are made.</summary>
/// <param name="read">Returns the text of a sheet, or null if there is none of this name.</param>
sealed class Workbook(Func<string, string?> read)
{
    readonly Dictionary<string, Sheet> sheets = [];
    readonly HashSet<string> faults = [], leftOut = [];

    public static string Folder => Path.Combine(Folders.Content, "sheets");

    /// <summary>The game's own sheets.</summary>
    public Workbook() : this(name => Path.Combine(Folder, name + ".tsv") is var path && File.Exists(path) ? File.ReadAllText(path) : null) { }

    public IReadOnlyCollection<Sheet> Opened => sheets.Values;
    public IReadOnlyCollection<string> Faults => faults;

    /// <summary>Whether a text uses a row that was left out. Then it is not to blame for what is missing.</summary>
    public bool NeedsLeftOut(string text) => leftOut.Any(text.Contains);

    public void Complain(Cell at, string what) => faults.Add($"{at}: {what}");

    /// <summary>Reports a row that cannot be used.</summary>
    public void LeaveOut(Cell at, string what)
    {
        Complain(at, what);
        // Single words such as "crew" mean other things, too.
        if (at.Line.Cells[0].Split('{')[0] is var name && name.Contains('_')) leftOut.Add(name);
    }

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
            LeaveOut(row.LastRead, fault is BadDataException or FormatException ? fault.Message : "this cannot be read. Compare it with other rows");
            return Array.Empty<Row>();
        }
    });
}
