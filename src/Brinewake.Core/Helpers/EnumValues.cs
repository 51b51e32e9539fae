namespace Brinewake.Core.Helpers;

/// <summary>Caches the values and names of an enumeration.</summary>
static class EnumValues<T> where T : struct, Enum
{
    [Shared("what an enumeration holds never changes")] public static readonly T[] All = Enum.GetValues<T>();
    [Shared("read from the same")] static readonly Lazy<string[]> names = new(() => Array.ConvertAll(All, Utils.WriteEnum));
    public static string[] Names => names.Value;
}
