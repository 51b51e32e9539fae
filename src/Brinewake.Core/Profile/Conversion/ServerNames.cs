/*
 * Builds lookups in both directions between enumeration members and their ServerId names, once per
 * enumeration type; members without a name are left out.
 */
namespace Brinewake.Core.Profile.Conversion;

/// <summary>The members of an enumeration that have a server name.</summary>
static class ServerNames<T> where T : struct, Enum
{
    /// <summary>
    /// Must stay above Values: static initializers run in textual order, and Values is built from
    /// Of.
    /// </summary>
    [Shared("what an enumeration holds never changes")] public static readonly Dictionary<T, string> Of = Read();
    /// <summary>
    /// Names are matched case-sensitively. Two members sharing one name would make ToDictionary
    /// throw.
    /// </summary>
    [Shared("read from the same")]
    public static readonly Dictionary<string, T> Values = Of.ToDictionary(entry => entry.Value, entry => entry.Key, StringComparer.Ordinal);

    static Dictionary<T, string> Read() => Utils.GetEnumValues<T>()
        .Select(value => (value, Utils.GetAttributeOfType<ServerIdAttribute>(value)?.id))
        .Where(entry => entry.id != null)
        .ToDictionary(entry => entry.value, entry => entry.id!);
}
