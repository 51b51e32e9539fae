/*
 * Bridges from a Type known only at run time to the generic enumeration readers in Utils. Of makes
 * a Reader<T> for the type by reflection and caches it, and callers use it through the untyped
 * methods of EnumText.
 */
using System.Collections.Concurrent;

namespace Brinewake.Data.Tables;

/// <summary>Reads members of an enumeration whose type only a field tells.</summary>
abstract class EnumText
{
    [Shared("what an enumeration holds never changes")] static readonly ConcurrentDictionary<Type, EnumText> readers = new();

    /// <summary>
    /// Threads that ask for a new type at once may each create a reader, but all get the one that
    /// was stored. A type that is not an enumeration breaks the constraint of Reader, and
    /// MakeGenericType throws.
    /// </summary>
    public static EnumText Of(Type type) => readers.GetOrAdd(type, static type => (EnumText)Activator.CreateInstance(typeof(Reader<>).MakeGenericType(type))!);

    public abstract object Parse(string text);
    public abstract object Read(IReadOnlyDictionary<string, string> row, string key);
    public abstract Array ReadArray(IReadOnlyDictionary<string, string> row, string key, bool isOptional);

    sealed class Reader<T> : EnumText where T : struct, Enum
    {
        public override object Parse(string text) => Utils.ParseEnum<T>(text);

        public override object Read(IReadOnlyDictionary<string, string> row, string key)
        {
            // The zero value is returned if ReadEnum leaves it untouched.
            T value = default;
            Utils.ReadEnum(row, key, ref value);
            return value;
        }

        public override Array ReadArray(IReadOnlyDictionary<string, string> row, string key, bool isOptional)
        {
            T[] values = [];
            Utils.ReadEnumArray(row, key, ref values, isOptional);
            return values;
        }
    }
}
