/*
 * Reads and writes with one set of serializer settings, so that both directions agree on type
 * names, members and number format.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>The JSON format of operations, answers and the profile document.</summary>
public static partial class ServerDataConverter
{
    /// <summary>
    /// Auto writes a type name only where a value's type differs from the declared one. Date-like
    /// text stays text.
    /// </summary>
    [Shared("never changes")]
    static readonly JsonSerializerSettings format = new()
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = new StoredTypes(),
        ContractResolver = new StoredMembers(),
        DateParseHandling = DateParseHandling.None,
        Culture = CultureInfo.InvariantCulture,
    };

    public static T? Deserialize<T>(string json) => JsonConvert.DeserializeObject<T>(json, format);
    /// <summary>
    /// Passing the value's own type keeps a type name off the root, so the reader must choose T
    /// itself.
    /// </summary>
    public static string Serialize(object value) => JsonConvert.SerializeObject(value, value.GetType(), format);
}
