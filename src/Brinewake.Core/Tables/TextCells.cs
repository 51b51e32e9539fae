/*
 * Turns a text of an untyped row into the type of its field. Read picks a reader by exact type,
 * and falls back to single enumerations and arrays of them. The readers wrap methods of Utils that
 * write into a variable by reference, so With passes in the field's present value and returns what
 * is there afterwards. Unlike JsonCells, a type that fits none of these is refused, not read as a
 * record.
 */
namespace Brinewake.Core.Tables;

/// <summary>Converts texts of untyped rows to the type of their field.</summary>
static class TextCells
{
    /// <summary>
    /// The present value of the field comes in as "now", so that an optional column can leave a
    /// default standing.
    /// </summary>
    delegate object? Reader(IReadOnlyDictionary<string, string> row, ColumnAttribute column, object? now);
    delegate bool Column<T>(IReadOnlyDictionary<string, string> row, string key, ref T field, bool isOptional);

    /// <summary>
    /// DateTime needs a lambda because its method in Utils takes one more argument than Column
    /// allows. TemplateParameter ignores the present value and takes its default from the column
    /// attribute.
    /// </summary>
    [Shared("a table of functions")]
    static readonly Dictionary<Type, Reader> readers = new()
    {
        [typeof(string)] = With<string>(Utils.ReadString),
        [typeof(string[])] = With<string[]>(Utils.ReadStringArray),
        [typeof(int)] = With<int>(Utils.ReadInt),
        [typeof(int[])] = With<int[]>(Utils.ReadIntArray),
        [typeof(float)] = With<float>(Utils.ReadFloat),
        [typeof(bool)] = With<bool>(Utils.ReadBool),
        [typeof(TimeSpan)] = With<TimeSpan>(Utils.ReadTimeSpan),
        [typeof(DateTime)] = With((IReadOnlyDictionary<string, string> row, string key, ref DateTime field, bool isOptional) =>
            Utils.ReadDateTime(row, key, ref field, "", isOptional)),
        [typeof(Colour)] = With<Colour>(Utils.ReadColor),
        [typeof(TemplateParameter)] = (row, column, _) => new TemplateParameter(row, column.Key, !column.Required, column.Default),
    };

    /// <summary>
    /// Adapts a typed method to the untyped Reader. For a value type "now" must not be null, or the
    /// cast throws. The bool result is dropped; only the variable passed by reference counts.
    /// </summary>
    static Reader With<T>(Column<T> read) => (row, column, now) =>
    {
        var value = (T)now!;
        read(row, column.Key, ref value, !column.Required);
        return value;
    };

    public static object? Read(IReadOnlyDictionary<string, string> row, ColumnAttribute column, Type type, object? now)
    {
        if (readers.TryGetValue(type, out var read)) return read(row, column, now);
        // A missing optional column keeps the present value, a missing required one throws. A text
        // that is there is parsed in either case.
        if (type.IsEnum)
            return row.TryGetValue(column.Key, out var text)
                ? Member(type, text) : !column.Required ? now : throw new BadDataException(Columns.Missing(column.Key));
        // string[] and int[] were already found in the table above, so only arrays of enumerations
        // are left to handle.
        if (type.IsArray && type.GetElementType() is { IsEnum: true } member) return Members(member, row, column);
        throw new NotSupportedException($"No text is read into a {type.Name}");
    }

    static object Member(Type type, string text) => Enum.ToObject(type, EnumNames.Of(type).Parse(text));

    static Array Members(Type type, IReadOnlyDictionary<string, string> row, ColumnAttribute column)
    {
        // Starts empty and not from the field's present value, so a default array set in the row
        // class is not passed on here.
        string[] texts = [];
        Utils.ReadStringArray(row, column.Key, ref texts, !column.Required);
        var members = Array.CreateInstance(type, texts.Length);
        for (var i = 0; i < texts.Length; i++) members.SetValue(Member(type, texts[i]), i);
        return members;
    }
}
