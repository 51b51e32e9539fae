using System.Text.RegularExpressions;

namespace Brinewake.Program.Sheets;

/// <summary>
/// A table as written by its author, with tabs between the columns and their names in the first line. The row "*" holds values shared by all rows; a
/// row such as "*shield" those shared by rows with "shield" in the column "*like". "-" is an explicitly empty text. {id} inserts another cell of the
/// row, {short} and {shorter} the id without its first one or two words.
/// </summary>
sealed partial class Sheet
{
    readonly List<SheetLine> lines = [];

    public Sheet(Workbook book, string name, string text)
    {
        (Book, Name) = (book, name);
        var written = text.ReplaceLineEndings("\n").TrimEnd('\n').Split('\n');
        Header = new(this, 1, [.. written[0].Split('\t').Select(column => book.ColumnMeant(name, column))]);
        foreach (var (column, _) in Columns.CountBy(column => column).Where(column => column.Value > 1))
            book.Complain(new(Header, column), "another column has the same name");
        for (var i = 1; i < written.Length; i++)
        {
            var line = new SheetLine(this, i + 1, written[i].Split('\t'));
            if (line.Cells.Length == Columns.Length && line.Cells[0].Length > 0) lines.Add(line);
            else
            {
                book.Complain(new(line), line.Cells[0].Length == 0 ? "a row begins with its name" : $"{line.Cells.Length} cells under {Columns.Length} columns");
                book.LeaveOut(this, line.Cells[0]);
            }
        }
    }

    public Workbook Book { get; }
    public string Name { get; }
    public SheetLine Header { get; }
    public string[] Columns => Header.Cells;
    /// <summary>The columns that the generating code has read.</summary>
    public HashSet<string> Read { get; } = [];

    public List<Row> MakeRows()
    {
        List<Row> shared = [], rows = [];
        foreach (var line in lines)
        {
            var row = new Row(line);
            foreach (var (column, cell) in Columns.Zip(line.Cells)) row[column] = cell;
            (line.Cells[0].StartsWith('*') ? shared : rows).Add(row);
        }
        foreach (var row in rows) Fill(row, shared);
        return rows;
    }

    void Fill(Row row, List<Row> shared)
    {
        for (var like = row.Get("*like"); like.Length > 0;)
        {
            // A mistyped name is used as it was probably meant, so that nothing else is missing.
            var name = Meant("*" + like, [.. shared.Select(other => other.Id)], row.CellOf("*like"), "row");
            if (shared.Find(other => other.Id == name) is not { } model) break;
            row.Take(model);
            like = model.Get("*like");
        }
        if (shared.Find(other => other.Id == "*") is { } all) row.Take(all);
        foreach (var (column, text) in row.ToArray())
            if (text.Length == 0) row.Remove(column);
            else row[column] = text == "-" ? "" : Places().Replace(text, place => Value(row, column, place.Groups[1].Value));
    }

    string Value(Row row, string column, string name)
    {
        name = Meant(name, [.. Columns, "short", "shorter"], row.CellOf(column), "column");
        return name is "short" or "shorter" ? After(row.Id, name == "short" ? 1 : 2) : row.Get(name);
    }

    string Meant(string name, string[] known, Cell at, string kind)
    {
        if (known.Contains(name)) return name;
        Book.Complain(at.Shared == null ? at : new(at.Shared, at.Column), $"there is no {kind} '{name}'.{Nearest.Hint(name, known)}");
        return Nearest.To(name, known) ?? name;
    }

    static string After(string id, int words) => string.Join('_', id.Split('_').Skip(words));

    [GeneratedRegex(@"\{([a-z_]+)\}")] private static partial Regex Places();
}
