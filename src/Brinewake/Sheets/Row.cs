namespace Brinewake.Program.Sheets;

/// <summary>
/// One row of a sheet, as text by column. Columns with a star are only used by the generating code and not written to the data file. Each text knows
/// its cell, also in rows that are calculated from others.
/// </summary>
sealed class Row : Dictionary<string, string>
{
    readonly Dictionary<string, Cell> cells = [];
    readonly SheetLine line;
    readonly Row source;

    public Row(SheetLine line) => (this.line, source, LastRead) = (line, this, new(line));
    /// <summary>A row calculated from another one.</summary>
    public Row(Row source) => (line, this.source, LastRead) = (source.line, source, new(source.line));

    public Sheet Sheet => line.Sheet;
    public bool IsCalculated => source != this;
    public string Id => Get("id");
    /// <summary>The text at the beginning of its line.</summary>
    public string Name => line.Cells[0];
    /// <summary>The cell that was read last, where the fault is if a row cannot be used.</summary>
    public Cell LastRead { get; private set; }

    public string Get(string column)
    {
        line.Sheet.Read.Add(column);
        LastRead = CellOf(column);
        return TryGetValue(column, out var text) ? text : "";
    }

    public int Number(string column) => (int)Fraction(column);
    public float Fraction(string column) => Get(column) is { Length: > 0 } text ? Utils.ParseFloat(text) : 0;
    public string[] List(string column) => Get(column) is { Length: > 0 } text ? text.Split(',') : [];
    public Cell CellOf(string column) => cells.TryGetValue(column, out var cell) ? cell : new(line, column);

    /// <summary>The cell with the longest text that a message repeats. Everything in a calculated row may come from a single cell.</summary>
    public Cell CellWith(string message, string otherwise = "") => CellOf(this
        .SelectMany(cell => cell.Value.Split([.. ",;:+-|/ \""]).Append(cell.Value).Select(text => (cell.Key, Text: text)))
        .Where(cell => cell.Text.Length > 0 && message.Split(" Did you mean ")[0].Contains(cell.Text, StringComparison.Ordinal))
        .OrderBy(cell => cell.Text.Length < 3 || cell.Text == this.GetValueOrDefault("id")).ThenByDescending(cell => cell.Text.Length)
        .Select(cell => cell.Key)
        .FirstOrDefault(IsCalculated ? Keys.Last() : otherwise));

    /// <summary>Empty values are ignored.</summary>
    /// <param name="from">The column with the value's source; otherwise it is the one that was read last.</param>
    public Row With(string column, object? value, string? from = null)
    {
        if (FormattableString.Invariant($"{value}") is { Length: > 0 } text)
            (this[column], cells[column]) = (text, from == null ? source.LastRead : source.CellOf(from));
        return this;
    }

    /// <summary>Sets a calculated value, unless the sheet contains one.</summary>
    public Row Unless(string column, object value) => Get(column).Length > 0 ? this : With(column, value);

    /// <summary>Fills empty cells from another row. A text like "{id}" becomes a name of this row's own, which belongs to its own cell.</summary>
    public void Take(Row other)
    {
        foreach (var (column, text) in other)
            if (text.Length > 0 && this[column].Length == 0)
            {
                this[column] = text;
                var from = other.CellOf(column);
                cells[column] = text.Contains("id}") || text.Contains("{short") ? new(line, column, from.Line) : from;
            }
    }
}
