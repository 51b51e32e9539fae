/*
 * Turns the text cells of one table row into typed fields. The readers first make sure that the
 * column is there, through Has for single values and through Filled for lists, dictionaries and
 * ranges, and then hand the text to a parser of this class. Columns are required unless isOptional
 * is set, and a missing required one ends in a BadDataException. The returned bool tells whether a
 * value was read, so a caller can tell a real value from a default.
 */
using System.Globalization;

namespace Brinewake.Core.Helpers;

/// <summary>
/// Reads columns of table rows. If an optional column is missing, the method returns false and the field keeps its value or becomes empty.
/// </summary>
public static partial class Utils
{
    public static bool ReadString(IReadOnlyDictionary<string, string> data, string key, ref string field, bool isOptional = false)
    {
        // A blank cell still counts as present: the field gets the text as it stands, untrimmed,
        // and the result is true.
        var present = Has(data, key, isOptional);
        field = present ? data[key] : "";
        return present;
    }

    public static bool ReadStringArray(IReadOnlyDictionary<string, string> data, string key, ref string[] field, bool isOptional = false) =>
        ReadStringArray(data, key, ',', ref field, isOptional);

    public static bool ReadStringArray(IReadOnlyDictionary<string, string> data, string key, char delimiter, ref string[] field,
        bool isOptional = false)
    {
        // Filled trims the text as a whole but not its parts, so "a, b" gives "a" and " b".
        var text = Filled(data, key, isOptional);
        field = text?.Split(delimiter) ?? [];
        return text != null;
    }

    public static bool ReadInt(IReadOnlyDictionary<string, string> data, string key, ref int field, bool isOptional = false)
    {
        // The flag is dropped here, so "15%" and "15" both read as 15.
        var isPercent = false;
        // A missing optional column leaves the field as it was, but a blank optional cell makes
        // ParseInt set it to 0. Both return false.
        return Has(data, key, isOptional) && ParseInt(data[key], ref field, key, ref isPercent, isOptional);
    }

    public static bool ReadFloat(IReadOnlyDictionary<string, string> data, string key, ref float field, bool isOptional = false)
    {
        var isPercent = false;
        // Calls the overload that takes a text. "12,5%" is stored as 12.5, not as 0.125.
        return Has(data, key, isOptional) && ReadFloat(data[key], ref field, key, ref isPercent, isOptional);
    }

    public static bool ReadBool(IReadOnlyDictionary<string, string> data, string key, ref bool field, bool isOptional = false)
    {
        if (!Has(data, key, isOptional)) return false;
        var text = data[key].Trim();
        // A blank optional cell leaves the field unchanged, just as a missing column does.
        if (text.Length == 0) return isOptional ? false : throw new BadDataException("Value not specified for required field: " + key);
        if (!booleanStrings.TryGetValue(text, out field)) throw new BadDataException($"Invalid boolean value for field: key={key}, value={text}");
        return true;
    }

    public static bool ReadTimeSpan(IReadOnlyDictionary<string, string> data, string key, ref TimeSpan field, bool isOptional = false)
    {
        // Unlike in ReadInt and ReadBool, a missing column clears the field, so a default set
        // beforehand does not survive.
        if (Has(data, key, isOptional)) return ParseTimeSpan(data[key], ref field, key, isOptional);
        field = default;
        return false;
    }

    public static bool ReadDateTime(IReadOnlyDictionary<string, string> data, string key, ref DateTime field, string format = "",
        bool isOptional = false)
    {
        if (Has(data, key, isOptional)) return ParseDateTime(data[key], ref field, key, format, isOptional);
        field = default;
        return false;
    }

    public static bool ReadColor(IReadOnlyDictionary<string, string> data, string key, ref Colour field, bool isOptional = false)
    {
        if (Has(data, key, isOptional)) return ParceColor(data[key], ref field, key, isOptional);
        field = default;
        return false;
    }

    public static bool ReadIntArray(IReadOnlyDictionary<string, string> data, string key, ref int[] field, bool isOptional = false)
    {
        var text = Filled(data, key, isOptional);
        // A part that is no number raises a FormatException, not a BadDataException.
        field = text == null ? [] : ReadIntArray(text);
        return text != null;
    }

    public static bool ReadFloatArray(IReadOnlyDictionary<string, string> data, string key, ref float[] field, bool isOptional = false) =>
        ReadFloatArray(data, key, ',', ref field, isOptional);

    public static bool ReadFloatArray(IReadOnlyDictionary<string, string> data, string key, char delimiter, ref float[] field,
        bool isOptional = false)
    {
        var text = Filled(data, key, isOptional);
        // With ';' as the delimiter a comma can be a decimal point: "1,5;2" gives 1.5 and 2. With
        // the default ',' the text "1,5" gives 1 and 5.
        field = text == null ? [] : ReadFloatArray(text, delimiter);
        return text != null;
    }

    public static bool ReadStringDictionary(IReadOnlyDictionary<string, string> data, string key, ref Dictionary<string, string> field,
        bool isOptional = false)
    {
        var text = Filled(data, key, isOptional);
        field = text == null ? [] : ReadMap(text);
        return text != null;
    }

    public static bool ReadIntRange(IReadOnlyDictionary<string, string> data, string key, ref IntRange intRange, bool isOptional = false)
    {
        var ends = Ends(data, key, isOptional, text => int.Parse(text, CultureInfo.InvariantCulture));
        // The pattern matches only if ends is not null. The field is set before the check below,
        // so it holds the rejected range when Validate fails.
        intRange = ends is var (min, max) ? new(min, max) : new(0, 0);
        if (!intRange.Validate()) throw new BadDataException("Wrong number order");
        return ends != null;
    }

    public static bool ReadFloatRange(IReadOnlyDictionary<string, string> data, string key, ref FloatRange floatRange, bool isOptional = false)
    {
        // Both decimal signs work because ';' parts the ends: "0,5;1.5" gives 0.5 to 1.5.
        var ends = Ends(data, key, isOptional, ParseFloat);
        floatRange = ends is var (min, max) ? new(min, max) : new(0, 0);
        if (!floatRange.Validate()) throw new BadDataException("Wrong number order");
        return ends != null;
    }

    /// <summary>Inside a dictionary, an area zone is written N-1|C-0.5, since its own separators are taken.</summary>
    public static bool ReadAOEZoneRaw(IReadOnlyDictionary<string, string> data, string key, ref string field, bool isOptional = false)
    {
        var present = ReadString(data, key, ref field, isOptional);
        // "N-1|C-0.5" becomes "N:1,C:0.5". ReadString leaves an empty text rather than null for a
        // missing column, so the replacement works then too.
        field = field.Replace('|', ',').Replace('-', ':');
        return present;
    }

    /// <summary>
    /// Looks only for the key, not at the text, so blank cells pass and the caller has to deal with
    /// them.
    /// </summary>
    static bool Has(IReadOnlyDictionary<string, string> data, string key, bool isOptional) =>
        data.ContainsKey(key) || (isOptional ? false : throw new BadDataException(Columns.Missing(key)));

    /// <summary>In lists, dictionaries and ranges, a blank text counts as missing.</summary>
    static string? Filled(IReadOnlyDictionary<string, string> data, string key, bool isOptional)
    {
        // A text that is returned has at least one visible character. The callers need this, since
        // splitting an empty text would give one empty part instead of none.
        var text = data.GetValueOrDefault(key)?.Trim();
        if (!string.IsNullOrEmpty(text)) return text;
        return isOptional ? null : throw new BadDataException(Columns.Missing(key));
    }

    static (T, T)? Ends<T>(IReadOnlyDictionary<string, string> data, string key, bool isOptional, Func<string, T> parse)
    {
        var text = Filled(data, key, isOptional);
        if (text == null) return null;
        // Split gives at least one part, so numbers[0] exists. The parts are parsed before they
        // are counted, so "1;x;3" fails in the parser and not with the message below.
        var numbers = text.Split(';').Select(parse).ToArray();
        // A single number is both first and last: "5" gives 5 to 5, while "3;8" gives 3 to 8.
        return numbers.Length <= 2
            ? (numbers[0], numbers[^1]) : throw new BadDataException("Wrong range format. Too many numbers or no numbers for " + key);
    }
}
