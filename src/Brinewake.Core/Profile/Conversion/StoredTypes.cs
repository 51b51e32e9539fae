using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Brinewake.Core.Profile.Conversion;

/// <summary>
/// Every type that stored documents and operations may name. Nothing else is ever made from a text, whoever wrote it,
/// and a class may be renamed or moved without touching what is stored. Whoever stores a new kind of record adds a line.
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
