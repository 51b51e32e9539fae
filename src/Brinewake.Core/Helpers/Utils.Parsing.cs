/*
 * Converts cell texts into numbers, booleans, times, dates, colours and collections, with the
 * invariant culture wherever a culture matters, so that the device's language does not change the
 * result. Methods with a key and isOptional return false for an absent optional value and throw a
 * BadDataException for an unreadable one. Number prepares the text for ParseInt and ReadFloat,
 * while Absent checks it for times, dates and colours. Methods without a key mostly return the
 * value itself, and the column readers use several of them.
 */
using System.Globalization;

namespace Brinewake.Core.Helpers;

public static partial class Utils
{
    /// <summary>
    /// The words are case-sensitive: "yes" is found, "Yes" is not. ReadBool and ParseBool both look
    /// here, so a new word works in both.
    /// </summary>
    [Shared("a table of words")]
    static readonly Dictionary<string, bool> booleanStrings = new() { ["true"] = true, ["yes"] = true, ["false"] = false, ["no"] = false };
    /// <summary>
    /// "d" and "M" take one or two digits, so "4.7.2026" and "04.07.2026" both match. Years of four
    /// and of two digits need patterns of their own.
    /// </summary>
    [Shared("a table of patterns")]
    static readonly string[] datePatterns = ["d.M.yyyy", "d.M.yyyy H:m:s", "d.M.yyyy H:m", "d.M.yy", "d.M.yy H:m:s", "d.M.yy H:m"];

    public static bool ParseInt(string? value, ref int field, string key, ref bool isPercent, bool isOptional = false)
    {
        if (!Number(value, key, ref isPercent, isOptional, out var text))
        {
            field = 0;
            return false;
        }
        // "1.5" and "3000000000" both throw, the second because it exceeds an int. TryParse has
        // set the field to 0 by then.
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out field)
            ? true
            : throw new BadDataException($"Invalid int value for field: key={key}, value={text}");
    }

    public static bool ReadFloat(string? value, ref float field, string key, ref bool isPercent, bool isOptional = false)
    {
        if (!Number(value, key, ref isPercent, isOptional, out var text))
        {
            field = 0;
            return false;
        }
        // NumberStyles.Float allows no thousands separators, so a comma can only be a decimal
        // point: "1,5" gives 1.5, but "1,234.5" becomes "1.234.5" and throws.
        return float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out field)
            ? true
            : throw new BadDataException($"Invalid float value for field: {key}, value={text}");
    }

    /// <summary>
    /// Sets isPercent to true but never back to false, so the caller must pass it in as false. The
    /// number is not divided: "15%" gives the text "15" and the flag.
    /// </summary>
    static bool Number(string? value, string key, ref bool isPercent, bool isOptional, out string text)
    {
        text = value?.Trim() ?? "";
        if (text.Length == 0) return isOptional ? false : throw new BadDataException("Value not specified for required field: " + key);
        if (!text.EndsWith('%')) return true;
        isPercent = true;
        text = text.TrimEnd('%');
        return true;
    }

    /// <summary>Accepts both '.' and ',' as the decimal point.</summary>
    public static float ParseFloat(string value) => float.Parse(value.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture);
    /// <summary>
    /// Raises a FormatException for bad text, as ParseFloat does.
    /// </summary>
    public static double ParseDouble(string value) => double.Parse(value.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture);
    /// <summary>
    /// The text is not trimmed here, so " yes" throws, although ReadBool accepts it.
    /// </summary>
    public static bool ParseBool(string data) =>
        booleanStrings.TryGetValue(data, out var value) ? value : throw new BadDataException("Invalid boolean value. Value=" + data);

    public static bool ParseTimeSpan(string? value, ref TimeSpan field, string key, bool isOptional = false)
    {
        field = default;
        if (Absent(value, key, isOptional)) return false;
        // "1:30" is an hour and a half, "1.02:00:00" a day and two hours, and a bare "5" means
        // five days. Both exceptions become a BadDataException, so callers need to handle one type
        // only.
        try { field = TimeSpan.Parse(value!, CultureInfo.InvariantCulture); }
        catch (FormatException) { throw new BadDataException("Bad Format" + value); }
        catch (OverflowException) { throw new BadDataException("Overflow" + value); }
        return true;
    }

    /// <summary>Without a format: day, month, year and an optional time, as in "24.12.2026 18:00:00".</summary>
    public static bool ParseDateTime(string? value, ref DateTime field, string key, string format = "", bool isOptional = false)
    {
        field = default;
        if (Absent(value, key, isOptional)) return false;
        // A given format replaces the built-in patterns instead of adding to them.
        return DateTime.TryParseExact(value, format.Length > 0 ? [format] : datePatterns, CultureInfo.InvariantCulture,
            DateTimeStyles.AllowWhiteSpaces, out field)
            ? true
            : throw new BadDataException("Bad Format" + value);
    }

    public static bool ParceColor(string? value, ref Colour field, string key, bool isOptional = false)
    {
        field = default;
        if (Absent(value, key, isOptional)) return false;
        // ColourOf looks at the first character, so the check for an empty text has to come before
        // it.
        field = ColourOf(value!) ?? throw new BadDataException("Can't parse color: " + value);
        return true;
    }

    static Colour? ColourOf(string text)
    {
        if (text[0] != '#') return colourNames.TryGetValue(text, out var named) ? Colour.FromHex(named) : null;
        // Short forms double each digit: "#F80" becomes "#FF8800", and "#F80C" becomes
        // "#FF8800CC".
        if (text.Length is 4 or 5) text = "#" + string.Concat(text.Skip(1).Select(digit => new string(digit, 2)));
        // The length includes the '#', so 6 or 8 digits remain. Null makes ParceColor throw.
        return text.Length is 7 or 9 && text.Skip(1).All(char.IsAsciiHexDigit) ? Colour.FromHex(text) : null;
    }

    /// <summary>
    /// ColourOf does not check the digits of these values, so a new entry must be valid hex itself.
    /// </summary>
    [Shared("a table of words")]
    static readonly Dictionary<string, string> colourNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = "#000000",
        ["white"] = "#FFFFFF",
        ["grey"] = "#808080",
        ["silver"] = "#C0C0C0",
        ["red"] = "#FF0000",
        ["maroon"] = "#800000",
        ["orange"] = "#FFA500",
        ["yellow"] = "#FFFF00",
        ["olive"] = "#808000",
        ["lime"] = "#00FF00",
        ["green"] = "#008000",
        ["aqua"] = "#00FFFF",
        ["teal"] = "#008080",
        ["blue"] = "#0000FF",
        ["navy"] = "#000080",
        ["fuchsia"] = "#FF00FF",
        ["purple"] = "#800080",
    };

    /// <summary>
    /// Does not trim: a text of spaces counts as present and then fails in the parser.
    /// </summary>
    static bool Absent(string? value, string key, bool isOptional) =>
        string.IsNullOrEmpty(value) && (isOptional ? true : throw new BadDataException("Value not specified for required field: " + key));

    /// <summary>
    /// An empty text gives one empty string, not an empty array.
    /// </summary>
    public static string[] ReadStringArray(string rawValue, char delimiter) => rawValue.Split(delimiter);
    public static float[] ReadFloatArray(string data, char delimiter = ',') =>
        Array.ConvertAll(data.Split(delimiter), text => ParseFloat(text.Trim('%')));
    /// <summary>
    /// Spaces around a number are accepted, so "1, 2" works. An empty text throws, which is why the
    /// column reader goes through Filled first.
    /// </summary>
    public static int[] ReadIntArray(string data) =>
        Array.ConvertAll(data.Split(','), text => int.Parse(text.Trim('%'), CultureInfo.InvariantCulture));

    /// <summary>Reads "key:value,key:value".</summary>
    public static bool ReadStringDictionary(string? data, ref Dictionary<string, string> field, bool isOptional = false)
    {
        var present = !string.IsNullOrWhiteSpace(data);
        if (!present && !isOptional) throw new BadDataException("Bad data string");
        field = present ? ReadMap(data!.Trim()) : [];
        return present;
    }

    static Dictionary<string, string> ReadMap(string text)
    {
        var map = new Dictionary<string, string>();
        // Empty entries are skipped, so "a:1," gives one pair. Nothing is trimmed: "a:1, b:2" has
        // the keys "a" and " b".
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split(':');
            if (parts.Length < 2) throw new BadDataException($"'{entry}' has no value");
            // Add throws an ArgumentException if a key occurs twice.
            map.Add(parts[0], parts[1]);
        }
        return map;
    }
}
