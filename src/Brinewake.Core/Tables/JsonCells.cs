/*
 * Turns one JSON value into an object of the type a field asks for. Read first looks for a
 * converter of that exact type, then handles enumerations, arrays and dictionaries, and takes
 * anything else as a record that Columns fills. List and Map call Read again for their entries, so
 * nested values follow the same rules. Faults are thrown to the caller, and TableFile adds the
 * name of the table.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Brinewake.Core.Tables;

/// <summary>Converts JSON values of typed rows to the type of their field.</summary>
static class JsonCells
{
    /// <summary>
    /// Null is treated differently by type: a string becomes "", an AOEZone becomes null, a
    /// TemplateParameter is refused. An empty TemplateParameter counts as "0". A JsonElement is
    /// cloned because TableFile disposes the document once reading ends, and the row outlives it.
    /// Times without a zone are taken as UTC.
    /// </summary>
    [Shared("a table of functions")]
    static readonly Dictionary<Type, Func<JsonElement, object?>> readers = new()
    {
        [typeof(string)] = cell => cell.ValueKind == JsonValueKind.Null ? "" : cell.ToString(),
        [typeof(int)] = cell => cell.GetInt32(),
        [typeof(float)] = cell => cell.GetSingle(),
        [typeof(bool)] = cell => cell.GetBoolean(),
        [typeof(DateTime)] = cell => DateTime.ParseExact(Text(cell), "s", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal),
        [typeof(TimeSpan)] = cell => TimeSpan.Parse(Text(cell), CultureInfo.InvariantCulture),
        [typeof(SeasonDay)] = cell => SeasonDay.Read(Text(cell)),
        [typeof(JsonElement)] = cell => cell.Clone(),
        [typeof(TemplateParameter)] = cell => cell.ValueKind == JsonValueKind.Null
            ? throw new BadDataException("Bad value.") : new TemplateParameter(cell.ToString() is { Length: > 0 } text ? text : "0"),
        [typeof(IntRange)] = cell => IntRange.Read(Text(cell)),
        [typeof(FloatRange)] = cell => FloatRange.Read(Text(cell)),
        [typeof(AOEZone)] = cell => cell.ValueKind == JsonValueKind.String && cell.GetString() is { Length: > 0 } text ? new AOEZone(text) : null,
        [typeof(ShipTemplate.Grid)] = cell => ShipGridTemplateConverter.Read(Text(cell)),
        [typeof(TargetWeight)] = cell => TargetWeight.Read(Text(cell)),
    };

    public static object? Read(JsonElement cell, Type type)
    {
        // Must come before the general cases: AOEZone, for one, has no parameterless constructor
        // and could not be made as a record below.
        if (readers.TryGetValue(type, out var read)) return read(cell);
        if (type.IsEnum) return Enum.ToObject(type, EnumNames.Of(type).Parse(Text(cell)));
        if (type.IsArray) return List(cell, type.GetElementType()!);
        if (type.IsAssignableTo(typeof(IDictionary))) return Map(cell, type);
        // Held as an object, so a struct stays in one box while its columns are filled and
        // AfterRead sees the filled values.
        var record = Activator.CreateInstance(type)!;
        Columns.ReadRecord(record, cell);
        (record as IAfterRead)?.AfterRead();
        return record;
    }

    static Array List(JsonElement cell, Type type)
    {
        // Null gives an empty array, so loops over the field need no check. Any other value that
        // is not an array makes GetArrayLength throw.
        if (cell.ValueKind == JsonValueKind.Null) return Array.CreateInstance(type, 0);
        var list = Array.CreateInstance(type, cell.GetArrayLength());
        var place = 0;
        foreach (var entry in cell.EnumerateArray()) list.SetValue(Read(entry, type), place++);
        return list;
    }

    /// <summary>Enumeration keys are written with their member names, not with their text names.</summary>
    static IDictionary Map(JsonElement cell, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        if (cell.ValueKind == JsonValueKind.Null) return map;
        var types = type.GetGenericArguments();
        // Keys that are not enumerations are added as strings, so the dictionary type must have
        // string or enumeration keys. Add throws when a Dictionary gets the same key twice.
        foreach (var entry in cell.EnumerateObject())
            map.Add(types[0].IsEnum ? Enum.Parse(types[0], entry.Name) : entry.Name, Read(entry.Value, types[1]));
        return map;
    }

    /// <summary>
    /// Refuses null too, for which GetString would return null and pass it on to the parsers.
    /// </summary>
    static string Text(JsonElement cell) =>
        cell.ValueKind == JsonValueKind.String ? cell.GetString()! : throw new BadDataException($"A text is expected, not {cell}");
}
