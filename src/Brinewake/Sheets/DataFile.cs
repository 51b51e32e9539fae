using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brinewake.Program.Sheets;

/// <summary>A data file of the game, generated from the sheets. Each value is written in the format that the column's field expects.</summary>
sealed class DataFile(ITemplateList table)
{
    static readonly IRows[] rules = [.. typeof(IRows).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IRows)))
        .Select(type => (IRows)Activator.CreateInstance(type)!)];
    static readonly JsonWriterOptions relaxed = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string Name => table.GetFileName();
    public string Path => System.IO.Path.Combine(Folder, Name + ".json");
    public static string Folder => System.IO.Path.Combine(Folders.Content, "data");

    public static IEnumerable<ITemplateList> Tables => GameDataLoader.NewTables().Append(new BattleTemplateList());
    public static IEnumerable<DataFile> All => Tables.DistinctBy(table => table.GetFileName()).Select(table => new DataFile(table));

    public string Write()
    {
        var rows = Array.Find(rules, rule => rule.File == Name)?.Make() ?? Sheet.Read(Name);
        if (table is DailyTasksSettings or RaidSettings)
            return "{" + string.Join(",", rows.Select(row => $"\n  \"{row.Get("key")}\": {row.Get("value")}")) + "\n}\n";
        // The game ignores the first element of a table.
        var lines = rows.Select(Line).Prepend("{\"id\":\"header\"}").Skip(table is GameParameterTable ? 1 : 0);
        return "[\n" + string.Join(",\n", lines) + "\n]\n";
    }

    string Line(Row row)
    {
        using var text = new MemoryStream();
        using (var json = new Utf8JsonWriter(text, relaxed))
        {
            json.WriteStartObject();
            foreach (var (column, value) in row)
                if (!column.StartsWith('*') && (value.Length > 0 || table.UseOldDeserialization)) Cell(json, row, column, value);
            if (table.UseOldDeserialization)
                foreach (var column in Needed.Where(column => !row.ContainsKey(column))) json.WriteString(column, "");
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(text.ToArray());
    }

    void Cell(Utf8JsonWriter json, Row row, string column, string value)
    {
        json.WritePropertyName(column);
        if (table.UseOldDeserialization) json.WriteStringValue(value);
        else
            try { Typed(json, value, TypeOf(column) ?? throw new BadDataException("the game has no such column")); }
            catch (Exception fault) { throw new BadDataException($"{row.Place}: '{value}' in '{column}': {fault.Message}", fault); }
    }

    static void Typed(Utf8JsonWriter json, string value, Type type)
    {
        if (type == typeof(int)) json.WriteNumberValue(int.Parse(value, CultureInfo.InvariantCulture));
        else if (type == typeof(float)) json.WriteNumberValue(decimal.Parse(value, CultureInfo.InvariantCulture));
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

    IEnumerable<Type> RowTypes
    {
        get
        {
            for (var type = table.GetType(); type != null; type = type.BaseType)
                if (type is { IsGenericType: true, GenericTypeArguments: [_, var row] })
                    return row.Assembly.GetTypes().Where(kind => !kind.IsAbstract && kind.IsAssignableTo(row));
            return [];
        }
    }

    IEnumerable<string> Needed => RowTypes.SelectMany(Columns.NeededBy).Distinct();
    Type? TypeOf(string column) => RowTypes.Select(row => Columns.TypeOf(row, column)).FirstOrDefault(type => type != null);
}
