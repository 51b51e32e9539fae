/*
 * Looks up names and values in ServerNames, in both directions. An unknown name throws a
 * FormatException and a value without a name an ArgumentException, so that no default value slips
 * through.
 */
namespace Brinewake.Core.Profile.Conversion;

/// <summary>Converts enumerations to and from their names on the server.</summary>
public static partial class ServerDataConverter
{
    public static T ParseServerEnum<T>(string data) where T : struct, Enum =>
        ServerNames<T>.Values.TryGetValue(data, out var value) ? value : throw new FormatException($"Invalid {typeof(T).Name}: data={data}");

    public static string WriteServerEnum<T>(T value) where T : struct, Enum =>
        ServerNames<T>.Of.TryGetValue(value, out var name) ? name : throw new ArgumentException($"Enum value {typeof(T).Name}.{value} has no name");
}
