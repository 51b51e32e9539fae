/*
 * Fills the fields of row objects from JSON or text rows by reflection. PlanOf works out once per
 * class which key belongs to which field, base classes included, and the readers and lookups work
 * from that plan. JSON rows go cell by cell through JsonCells, after which the required columns
 * are counted. Text rows go field by field through TextCells, which also receives the field's
 * present value. Texts turns a JSON row into the text form.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Brinewake.Core.Tables;

/// <summary>Reads the columns of a row into the fields marked with their names.</summary>
public static class Columns
{
    [Shared("what a class declares never changes")]
    static readonly ConcurrentDictionary<Type, Dictionary<string, Column>> plans = new();

    sealed record Column(FieldInfo Field, ColumnAttribute Told);

    /// <summary>
    /// GetOrAdd runs the factory outside its locks, so the nested call for the base class cannot
    /// deadlock. Two threads may both build a plan, but only one is kept.
    /// </summary>
    static Dictionary<string, Column> PlanOf(Type type) => plans.GetOrAdd(type, static type =>
    {
        // The base plan is copied because the cached one belongs to the base class; adding to it
        // would give its other subclasses foreign columns.
        var fields = type.BaseType is { } above ? new Dictionary<string, Column>(PlanOf(above)) : [];
        // DeclaredOnly skips inherited fields, which the copy already has. A key declared again
        // replaces the base class's field.
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (field.GetCustomAttribute<ColumnAttribute>() is { } told) fields[told.Key] = new(field, told);
        return fields;
    });

    /// <summary>All columns of a row class.</summary>
    public static IEnumerable<string> Of(Type row) => PlanOf(row).Keys;

    /// <summary>The required columns of a row class.</summary>
    public static IEnumerable<string> NeededBy(Type row) => PlanOf(row).Where(column => column.Value.Told.Required).Select(column => column.Key);

    /// <summary>The type of the field that a column is read into; null if the class has none.</summary>
    public static Type? TypeOf(Type row, string key) => PlanOf(row).GetValueOrDefault(key)?.Field.FieldType;

    // ---- typed rows

    /// <summary>Reads a record inside a typed row. A game ignores keys that the record does not have, a check does not.</summary>
    public static void ReadRecord(object target, JsonElement record)
    {
        if (ITableWatch.Current != null && record.ValueKind == JsonValueKind.Object)
            foreach (var cell in record.EnumerateObject())
                if (PlanOf(target.GetType()) is var plan && !plan.ContainsKey(cell.Name))
                    throw new BadDataException($"There is no '{cell.Name}'.{Nearest.Hint(cell.Name, plan.Keys)}") { Column = cell.Name };
        Read(target, record);
    }

    public static void Read(object target, JsonElement row)
    {
        var plan = PlanOf(target.GetType());
        var needed = 0;
        foreach (var cell in row.EnumerateObject())
        {
            if (!plan.TryGetValue(cell.Name, out var column)) continue;
            if (column.Told.Required) needed++;
            try { column.Field.SetValue(target, JsonCells.Read(cell.Value, column.Field.FieldType)); }
            catch (Exception fault) { throw new BadDataException($"{fault.Message} in column '{cell.Name}'", fault) { Column = cell.Name }; }
        }
        if (needed >= plan.Values.Count(column => column.Told.Required)) return;
        // Fewer required cells than required columns means that one is absent, so First finds a
        // key to name.
        throw new BadDataException(Missing(plan.First(pair => pair.Value.Told.Required && !row.TryGetProperty(pair.Key, out _)).Key));
    }

    // ---- rows of texts

    public static void Read(object target, IReadOnlyDictionary<string, string> row)
    {
        foreach (var (key, column) in PlanOf(target.GetType()))
        {
            // The filter lets a message that already names the key pass unwrapped, so the column
            // is not named twice.
            try { column.Field.SetValue(target, TextCells.Read(row, column.Told, column.Field.FieldType, column.Field.GetValue(target))); }
            catch (Exception fault) when (!fault.Message.Contains(key)) { throw new BadDataException($"{fault.Message} in column '{key}'", fault); }
        }
    }

    /// <summary>
    /// Numbers keep their JSON spelling, true becomes 'True' and null an empty text. Of duplicate
    /// names the last wins.
    /// </summary>
    public static Dictionary<string, string> Texts(JsonElement row)
    {
        var texts = new Dictionary<string, string>();
        foreach (var cell in row.EnumerateObject())
            texts[cell.Name] = cell.Value.ValueKind is JsonValueKind.Object or JsonValueKind.Array
                ? throw new BadDataException($"A text is expected in column '{cell.Name}'")
                : cell.Value.ToString();
        return texts;
    }

    internal static string Missing(string key) => "Key " + key + " not present in data";

    internal static string IdOf(JsonElement row) =>
        row.ValueKind == JsonValueKind.Object && row.TryGetProperty("id", out var id) ? $", id '{id}'" : "";
}
