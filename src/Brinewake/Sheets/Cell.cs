namespace Brinewake.Program.Sheets;

/// <summary>
/// Where the author of a sheet finds a text. Without a column, or with one that the sheet does not have, it is the beginning of the line.
/// </summary>
/// <param name="Shared">The row that fills this cell with a name made for each row, such as "shop_{id}".</param>
readonly record struct Cell(SheetLine Line, string Column = "", SheetLine? Shared = null)
{
    /// <summary>The cell, or the whole line if this is its first one or one that only calculated rows have.</summary>
    public Cell InSheet => Place <= 0 && Line.Number > 1 ? new(Line) : this;

    int Place => Array.IndexOf(Line.Sheet.Columns, Column);
    /// <summary>The position of its first character in the line, as editors count it.</summary>
    int At => Line.Cells.Take(Math.Max(0, Place)).Sum(cell => cell.Length + 1) + 1;
    string Name => Line.Number == 1 ? Column : Place <= 0 ? Line.Cells[0]
        : $"{Line.Cells[0]}, {Column}{(Shared != null ? $" (from line {Shared.Number})" : "")}";

    /// <summary>Such as "sheets/ShipTemplateList.tsv(5,20): ship_sloop_gull, health".</summary>
    public override string ToString() => $"sheets/{Line.Sheet.Name}.tsv({Line.Number},{At}){(Name.Length > 0 ? ": " + Name : "")}";
}
