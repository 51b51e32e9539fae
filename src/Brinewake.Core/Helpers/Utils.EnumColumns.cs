/*
 * Reads enumeration names from table rows, single or in lists, by joining the column lookup to
 * ParseEnum.
 */
namespace Brinewake.Core.Helpers;

public static partial class Utils
{
    public static bool ReadEnum<T>(IReadOnlyDictionary<string, string> data, string key, ref T field) where T : struct, Enum
    {
        // Only a missing key is handled here; a blank cell goes to ParseEnum like any other text.
        field = ParseEnum<T>(data.TryGetValue(key, out var text) ? text : throw new BadDataException(Columns.Missing(key)));
        return true;
    }

    public static bool ReadEnumArray<T>(IReadOnlyDictionary<string, string> data, string key, ref T[] field,
        bool isOptional = false) where T : struct, Enum =>
        ReadEnumArray(data, key, ',', ref field, isOptional);

    public static bool ReadEnumArray<T>(IReadOnlyDictionary<string, string> data, string key, char delimiter, ref T[] field,
        bool isOptional = false) where T : struct, Enum
    {
        string[] texts = [];
        var present = ReadStringArray(data, key, delimiter, ref texts, isOptional);
        // For a missing optional column texts is empty, and so is the result. The field is
        // assigned after all names are converted, so it keeps its old array if one of them throws.
        field = Array.ConvertAll(texts, ParseEnum<T>);
        return present;
    }
}
