using System.Text.RegularExpressions;

namespace Brinewake.Program.Sheets;

/// <summary>
/// A table as written by its author, with tabs between the columns and their names in the first line. The row "*" holds values shared by all rows; a
/// row such as "*shield" those shared by rows with "shield" in the column "*like". "-" is an explicitly empty text. {id} inserts another cell of the
/// row, {short} and {shorter} the id without its first one or two words.
/// </summary>
sealed partial class Sheet
{
    public static string Folder => Path.Combine(Folders.Content, "sheets");

    readonly List<Row> shared = [], rows = [];

    Sheet(string name)
    {
        var path = Path.Combine(Folder, name + ".tsv");
        if (!File.Exists(path)) return;
        var lines = File.ReadAllLines(path);
        var columns = lines[0].Split('\t');
        for (var i = 1; i < lines.Length; i++)
        {
            var cells = lines[i].Split('\t');
            var row = new Row($"sheets/{name}.tsv({i + 1},1)");
            if (cells.Length != columns.Length) throw new BadDataException($"{row.Place}: {cells.Length} cells under {columns.Length} columns");
            foreach (var (column, cell) in columns.Zip(cells)) row[column] = cell;
            (row.Id.StartsWith('*') ? shared : rows).Add(row);
        }
    }

    /// <summary>Reads all rows with shared values filled in. Returns no rows if the sheet does not exist.</summary>
    public static List<Row> Read(string name)
    {
        var sheet = new Sheet(name);
        foreach (var row in sheet.rows) sheet.Fill(row);
        return sheet.rows;
    }

    void Fill(Row row)
    {
        for (var like = row.Get("*like"); like.Length > 0;)
        {
            var model = shared.Find(other => other.Id == "*" + like) ?? throw new BadDataException($"{row.Place}: no row is called '*{like}'");
            Take(row, model);
            like = model.Get("*like");
        }
        if (shared.Find(other => other.Id == "*") is { } all) Take(row, all);
        foreach (var (column, text) in row.ToArray())
            if (text.Length == 0) row.Remove(column);
            else row[column] = text == "-" ? "" : Places().Replace(text, place => Value(row, place.Groups[1].Value));
    }

    static void Take(Row row, Row model)
    {
        foreach (var (column, text) in model)
            if (row[column].Length == 0) row[column] = text;
    }

    static string Value(Row row, string name) => name switch
    {
        "short" => After(row.Id, 1),
        "shorter" => After(row.Id, 2),
        _ => row.Get(name),
    };

    static string After(string id, int words) => string.Join('_', id.Split('_').Skip(words));

    [GeneratedRegex(@"\{([a-z_]+)\}")] private static partial Regex Places();
}
