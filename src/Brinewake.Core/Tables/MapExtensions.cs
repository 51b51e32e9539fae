using System.Runtime.InteropServices;

namespace Brinewake.Core.Tables;

public static class MapExtensions
{
    /// <summary>The value under this key, made on first use: the lists of an index by tag, by kind, by owner.</summary>
    public static TValue Entry<TKey, TValue>(this Dictionary<TKey, TValue> map, TKey key) where TKey : notnull where TValue : new() =>
        CollectionsMarshal.GetValueRefOrAddDefault(map, key, out _) ??= new();
}
