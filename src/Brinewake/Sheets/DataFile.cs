/*
 * Turns the rows of one game table into the text of its JSON file. Rows come from the IRows rule
 * whose File matches the table's name, or else straight from the sheet, and are kept after the
 * first use. Write passes each row to Line, and Line passes its columns to Cell, which asks the
 * game's row classes for the type and lets Typed format the value. Tables with the old
 * deserialization get strings only, and settings files become a single object.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brinewake.Program.Sheets;

/// <summary>
/// A data file of the game, generated from the sheets. Each value is written in the format that the column's field expects. One that does not fit is
/// reported and left out.
/// </summary>
sealed class DataFile(ITemplateList table, Workbook book)
{
    /// <summary>
    /// Creates one instance of every concrete rule, so a new one needs no registration, only a
    /// constructor without parameters. A data file uses the first rule with its name.
    /// </summary>
    static readonly IRows[] rules = [.. typeof(IRows).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IRows)))
        .Select(type => (IRows)Activator.CreateInstance(type)!)];
    /// <summary>
    /// Keeps letters outside ASCII and signs such as &amp; readable in the file instead of escaping
    /// them.
    /// </summary>
    static readonly JsonWriterOptions relaxed = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string Name => table.GetFileName();
    public string Path => System.IO.Path.Combine(Folder, Name + ".json");
    public static string Folder => System.IO.Path.Combine(Folders.Content, "data");

    public static IEnumerable<ITemplateList> Tables => GameDataLoader.NewTables().Append(new BattleTemplateList());
    /// <summary>
    /// Tables that share a file would write it twice, so the first one stands for all of them, also
    /// for the types of the columns.
    /// </summary>
    public static IEnumerable<DataFile> All(Workbook book) =>
        Tables.DistinctBy(table => table.GetFileName()).Select(table => new DataFile(table, book));

    /// <summary>The rows of the file in their order.</summary>
    public IReadOnlyList<Row> Rows => field ??= [.. Array.Find(rules, rule => rule.File == Name)?.Make(book) ?? book.Read(Name)];
    /// <summary>The sheet from which most of its rows come.</summary>
    public Sheet Sheet => Rows.Count > 0 ? Rows[0].Sheet : book.Open(Name);
    /// <summary>The sheet has a line for each setting instead of a column.</summary>
    public bool IsSettings => table is DailyTasksSettings or RaidSettings;

    public string Write()
    {
        // The value cell is already JSON and is inserted as it stands. One broken value would
        // spoil the whole file, so IsJson filters the rows first.
        if (IsSettings) return "{" + string.Join(",", Rows.Where(IsJson).Select(row => $"\n  \"{row.Get("key")}\": {row.Get("value")}")) + "\n}\n";
        // The game ignores the first element of a table.
        var lines = Rows.Select(Line).Prepend("{\"id\":\"header\"}").Skip(table is GameParameterTable ? 1 : 0);
        // A GameParameterTable is the exception: its header is skipped again, and its first
        // element is a real row.
        return "[\n" + string.Join(",\n", lines) + "\n]\n";
    }

    bool IsJson(Row row)
    {
        try
        {
            // Parsed only to find errors; the result is thrown away.
            using var value = JsonDocument.Parse(row.Get("value"));
            return true;
        }
        catch (JsonException fault)
        {
            book.Complain(row.CellOf("value"), fault.Message);
            return false;
        }
    }

    string Line(Row row)
    {
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, relaxed))
        {
            json.WriteStartObject();
            // Columns that begin with an asterisk stay in the sheets. Empty cells are left out,
            // except for the old deserialization, which gets them as empty strings.
            foreach (var (column, value) in row)
                if (!column.StartsWith('*') && (value.Length > 0 || table.UseOldDeserialization)) Cell(json, row, column, value);
            // Adds the needed columns that the row lacks, also as empty strings.
            if (table.UseOldDeserialization)
                foreach (var column in Needed.Where(column => !row.ContainsKey(column))) json.WriteString(column, "");
            json.WriteEndObject();
        }
        // The writer buffers its output and must be disposed before this, or the end of the row
        // would be missing.
        return Encoding.UTF8.GetString(text.ToArray());
    }

    void Cell(Utf8JsonWriter json, Row row, string column, string value)
    {
        if (table.UseOldDeserialization) json.WriteString(column, value);
        else if (TypeOf(column) is { } type)
            try
            {
                // The value is first written to a stream of its own. If it fails halfway, as an
                // array with one bad entry does, neither the column's name nor half a value has
                // reached the row.
                using var typed = new MemoryStream();
                using (var cell = new Utf8JsonWriter(typed, relaxed)) Typed(cell, value, type);
                json.WritePropertyName(column);
                json.WriteRawValue(typed.ToArray());
            }
            catch (Exception fault) when (fault is SystemException or JsonException)
            {
                // Wrong formats, overflowing numbers and empty entries of an array end here, since
                // their exceptions are SystemExceptions. JsonException is not one and is therefore
                // named in the filter.
                book.Complain(row.CellOf(column), $"'{value}': {fault.Message}");
            }
    }

    static void Typed(Utf8JsonWriter json, string value, Type type)
    {
        // A single float may have a decimal comma, so "0,5" becomes 0.5. In an array the comma
        // separates entries, so "0,5" becomes 0 and 5.
        if (type == typeof(int)) json.WriteNumberValue(int.Parse(value, CultureInfo.InvariantCulture));
        else if (type == typeof(float)) json.WriteNumberValue(decimal.Parse(value.Replace(',', '.'), CultureInfo.InvariantCulture));
        else if (type == typeof(bool)) json.WriteBooleanValue(bool.Parse(value));
        else if (value[0] is '{' or '[' || type.IsAssignableTo(typeof(IDictionary))) json.WriteRawValue(value);
        else if (type.IsArray)
        {
            json.WriteStartArray();
            foreach (var entry in value.Split(',')) Typed(json, entry, type.GetElementType()!);
            json.WriteEndArray();
        }
        else json.WriteStringValue(value);
    }

    // ---- types of the columns, taken from the game's own classes

    Type[] RowTypes => field ??= FindRowTypes();

    /// <summary>
    /// Climbs the base classes to the generic one with two type arguments, the second of which is
    /// the row's class, and collects all concrete classes that a row can have.
    /// </summary>
    Type[] FindRowTypes()
    {
        for (var type = table.GetType(); type != null; type = type.BaseType)
            if (type is { IsGenericType: true, GenericTypeArguments: [_, var row] })
                return [.. row.Assembly.GetTypes().Where(kind => !kind.IsAbstract && kind.IsAssignableTo(row))];
        // Without row classes no column has a type, and Cell then writes values only for the old
        // deserialization.
        return [];
    }

    /// <summary>The columns that the game's classes declare. Some tables read more.</summary>
    public IEnumerable<string> Declared => table is GameParameterTable ? ["id", "value", "description"] : RowTypes.SelectMany(Columns.Of).Distinct();
    IEnumerable<string> Needed => table is GameParameterTable ? ["value"] : RowTypes.SelectMany(Columns.NeededBy).Distinct();
    /// <summary>
    /// The first row class that knows the column decides. For null, Cell leaves the column out
    /// without a complaint.
    /// </summary>
    public Type? TypeOf(string column) => RowTypes.Select(row => Columns.TypeOf(row, column)).FirstOrDefault(type => type != null);
}
