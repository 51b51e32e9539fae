/*
 * Splits the text of a value column into keys and strings once, then converts an entry to the
 * wanted type at each read. Overloads with a fallback use it only when the key is absent, so a
 * value that is present still goes through the parser. The static methods at the end turn numbers
 * into text that does not depend on the user's culture.
 */
using System.Globalization;

namespace Brinewake.Core.Abilities;

/// <summary>The settings in a value column of an ability's row, such as "cooldown:3,types:ship|weapon".</summary>
public sealed class AbilityValues
{
    readonly IReadOnlyDictionary<string, string> data;

    public AbilityValues(string text, bool isOptional = false)
    {
        var written = new Dictionary<string, string>();
        Utils.ReadStringDictionary(text, ref written, isOptional);
        data = WatchedTexts.Of(written);
    }

    public IEnumerable<string> Keys => data.Keys;
    public bool Has(string key) => data.ContainsKey(key);

    /// <summary>
    /// A missing key throws here, and the single-key forms of Parameter, Enum, Zone and Nested rely
    /// on that.
    /// </summary>
    public string Text(string key) => data.TryGetValue(key, out var text) ? text : throw new BadDataException($"Key {key} not present in data");
    public string Text(string key, string otherwise) => data.GetValueOrDefault(key, otherwise);

    public int Int(string key)
    {
        var value = 0;
        Utils.ReadInt(data, key, ref value);
        return value;
    }

    public int Int(string key, int otherwise) => Has(key) ? Int(key) : otherwise;

    public float Float(string key)
    {
        var value = 0f;
        Utils.ReadFloat(data, key, ref value);
        return value;
    }

    public float Float(string key, float otherwise) => Has(key) ? Float(key) : otherwise;

    public bool Bool(string key)
    {
        var value = false;
        Utils.ReadBool(data, key, ref value);
        return value;
    }

    public bool Bool(string key, bool otherwise) => Has(key) ? Bool(key) : otherwise;

    /// <summary>
    /// The separator works inside one value, since commas already divide the settings:
    /// "types:ship|weapon" gives "ship" and "weapon".
    /// </summary>
    public string[] List(string key, char separator = '|', bool isOptional = false)
    {
        string[] list = [];
        Utils.ReadStringArray(data, key, separator, ref list, isOptional);
        return list;
    }

    public float[] Floats(string key)
    {
        float[] list = [];
        Utils.ReadFloatArray(data, key, '|', ref list);
        return list;
    }

    public FloatRange Range(string key)
    {
        var range = new FloatRange(0, 0);
        Utils.ReadFloatRange(data, key, ref range);
        return range;
    }

    /// <summary>"25%" is kept as a percentage, a plain number as it is.</summary>
    public DataParameter Parameter(string key) => new(Text(key));
    public DataParameter Parameter(string key, string otherwise) => new(Text(key, otherwise));

    public T Enum<T>(string key) where T : struct, Enum => Utils.ParseEnum<T>(Text(key));
    public T Enum<T>(string key, T otherwise) where T : struct, Enum => Has(key) ? Enum<T>(key) : otherwise;
    public T[] Enums<T>(string key, bool isOptional = false) where T : struct, Enum =>
        Array.ConvertAll(List(key, '|', isOptional), Utils.ParseEnum<T>);

    /// <summary>Inside a value text, a zone uses '|' and '-' as separators.</summary>
    public AOEZone Zone(string key) => new(Nested(key));
    /// <summary>
    /// Null means that the row sets no zone.
    /// </summary>
    public AOEZone? OptionalZone(string key) => Has(key) ? Zone(key) : null;
    /// <summary>
    /// Rewrites an inner value in the form of a row: "a-1|b-2" becomes "a:1,b:2". Each '-' is
    /// replaced, so a nested value has no room for negative numbers.
    /// </summary>
    public string Nested(string key) => Text(key).Replace('|', ',').Replace('-', ':');

    // ---- numbers in descriptions

    public static string Shown(float value) => value.ToString(CultureInfo.InvariantCulture);
    public static string Shown(int value) => value.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// Expects a share, so 0.256 gives "26%". Exact halves go to the even number: 0.125 gives
    /// "12%".
    /// </summary>
    public static string WholePercent(float share) => Math.Round((double)share * 100).ToString(CultureInfo.InvariantCulture) + "%";
    public static string PercentOrNumber(DataParameter parameter) =>
        parameter.IsValuePercent ? WholePercent(parameter.Get()) : Shown(parameter.Get());
}
