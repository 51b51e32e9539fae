using System.Runtime.InteropServices;

namespace Brinewake.Core.Tables;

public static class MapExtensions
{
    /// <summary>The value for this key, created on first use, as for the lists of an index.</summary>
    public static TValue Entry<TKey, TValue>(this Dictionary<TKey, TValue> map, TKey key) where TKey : notnull where TValue : new() =>
        CollectionsMarshal.GetValueRefOrAddDefault(map, key, out _) ??= new();
}
