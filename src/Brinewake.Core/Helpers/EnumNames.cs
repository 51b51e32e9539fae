using System.Collections.Concurrent;
using System.Reflection;

namespace Brinewake.Core.Helpers;

/// <summary>
/// The members of an enumeration and their written names. Deliberately not generic: generic code is compiled again for every enumeration, which took
/// most of the time to load the tables.
/// </summary>
sealed class EnumNames
{
    [Shared("what an enumeration holds never changes")] static readonly ConcurrentDictionary<Type, EnumNames> known = new();

    readonly Type type;
    readonly Dictionary<string, int> values = new(StringComparer.Ordinal);
    readonly Dictionary<int, string> names = [];

    /// <summary>If members share a name, parsing yields the last one.</summary>
    EnumNames(Type type)
    {
        this.type = type;
        foreach (var member in type.GetFields(BindingFlags.Public | BindingFlags.Static).OrderBy(member => (uint)(int)member.GetRawConstantValue()!))
        {
            var value = (int)member.GetRawConstantValue()!;
            var name = member.GetCustomAttribute<NameAttribute>()?.name
                ?? throw new InvalidOperationException($"{type.Name}.{member.Name} needs [Name(\"...\")], the word for it in the tables");
            values[name] = value;
            names[value] = name;
        }
    }

    public static EnumNames Of(Type type) => known.GetOrAdd(type, static type => new(type));

    public bool TryParse(string data, out int value) => values.TryGetValue(data, out value);
    public int Parse(string data) => values.TryGetValue(data, out var value) ? value : throw new FormatException($"Invalid {type.Name}: data={data}");
    public string Write(int value) =>
        names.TryGetValue(value, out var name)
            ? name : throw new ArgumentException($"Enum value {type.Name}.{Enum.ToObject(type, value)} has no name");
}
