using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brinewake.Core.Helpers;

/// <summary>Converts enumerations to and from the names used in tables, keys and texts.</summary>
public static partial class Utils
{
    /// <summary>A shared array: do not change it.</summary>
    public static T[] GetEnumValues<T>() where T : struct, Enum => EnumValues<T>.All;
    /// <summary>A shared array: do not change it.</summary>
    public static string[] GetEnumNames<T>() where T : struct, Enum => EnumValues<T>.Names;
    public static T RandomEnumValue<T>() where T : struct, Enum => Random(EnumValues<T>.All);

    public static bool TryParseEnum<T>(string data, out T value) where T : struct, Enum
    {
        var found = EnumNames.Of(typeof(T)).TryParse(data, out var number);
        value = Unsafe.BitCast<int, T>(number);
        return found;
    }

    public static T ParseEnum<T>(string data) where T : struct, Enum => Unsafe.BitCast<int, T>(EnumNames.Of(typeof(T)).Parse(data));
    public static string WriteEnum<T>(T enumValue) where T : struct, Enum => EnumNames.Of(typeof(T)).Write(Unsafe.BitCast<T, int>(enumValue));

    public static T[] ReadEnumArray<T>(string? data, char delimiter) where T : struct, Enum =>
        string.IsNullOrEmpty(data) ? [] : [.. data.Split(delimiter).Select(ParseEnum<T>)];

    /// <summary>Leaves out names that T does not have.</summary>
    public static T[] TryReadEnumArray<T>(string? data, char delimiter) where T : struct, Enum =>
        string.IsNullOrEmpty(data) ? [] : [.. data.Split(delimiter).Where(name => TryParseEnum<T>(name, out _)).Select(ParseEnum<T>)];

    public static T? GetAttributeOfType<T>(Enum enumVal) where T : Attribute =>
        enumVal.GetType().GetField(enumVal.ToString())?.GetCustomAttributes<T>().FirstOrDefault();

    /// <summary>Whether each element of the first occurs in the second, whatever the number or order.</summary>
    public static bool ContainsUnordered<T>(IEnumerable<T> origin, IEnumerable<T> target) where T : struct => origin.All(target.Contains);
}
