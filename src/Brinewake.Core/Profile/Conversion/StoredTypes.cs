using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>
/// All types that stored documents and operations may contain, by name. No other type is ever created from a text, and classes can be renamed or
/// moved without changing stored data. Add a line here for each new kind of record.
/// </summary>
public sealed class StoredTypes : ISerializationBinder
{
    [Shared("never changes")]
    static readonly Dictionary<string, Type> types = new(StringComparer.Ordinal)
    {
        ["daily_task"] = typeof(ServerDailyTaskData),
    };
    [Shared("never changes")] static readonly Dictionary<Type, string> names = types.ToDictionary(entry => entry.Value, entry => entry.Key);

    public Type BindToType(string? assemblyName, string typeName) =>
        assemblyName == null && types.TryGetValue(typeName, out var type)
            ? type : throw new JsonSerializationException("Not a stored type: " + typeName);

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = null;
        if (!names.TryGetValue(serializedType, out typeName))
            throw new JsonSerializationException($"{serializedType.Name} has no name in {nameof(StoredTypes)}");
    }
}
