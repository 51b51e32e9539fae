/*
 * Reads the NameAttribute of each member once per enumeration and serves lookups both ways. Names
 * are read on first use, so a member without one does no harm until then.
 */
namespace Brinewake.Core;

/// <summary>The members of one enumeration and how they are written.</summary>
static class EnumNames<T> where T : struct, Enum
{
    [Shared("what an enumeration holds never changes")] public static readonly T[] Values = Enum.GetValues<T>();
    /// <summary>
    /// Lazy also keeps an exception, so after a missing name every later request fails too.
    /// </summary>
    [Shared("read from the same")] static readonly Lazy<Dictionary<T, string>> names = new(ReadNames);
    [Shared("read from the same")] static readonly Lazy<Dictionary<string, T>> values = new(ReadValues);
    [Shared("read from the same")] static readonly Lazy<string[]> all = new(() => [.. Values.Select(Utils.WriteEnum)]);

    public static Dictionary<T, string> Names => names.Value;
    public static Dictionary<string, T> ByName => values.Value;
    public static string[] AllNames => all.Value;

    /// <summary>
    /// Members with equal numbers show up repeatedly in Values, and ToDictionary throws on a
    /// repeated key.
    /// </summary>
    static Dictionary<T, string> ReadNames() => Values.Distinct().ToDictionary(value => value, NameOf);

    static string NameOf(T value) =>
        Utils.GetAttributeOfType<NameAttribute>(value)?.name ?? throw new InvalidOperationException($"{typeof(T).Name}.{value} lacks its name");

    /// <summary>Of members that share a name the last is read.</summary>
    static Dictionary<string, T> ReadValues()
    {
        var found = new Dictionary<string, T>(StringComparer.Ordinal);
        // Values rise by number: if 1 and 4 are both named "x", "x" reads as 4.
        foreach (var value in Values) found[Names[value]] = value;
        return found;
    }
}
