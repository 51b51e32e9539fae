/*
 * Edits arrays by building new ones. The methods that add or delete replace the caller's variable
 * through ref, so other references to the old array do not see the change. The three ways to
 * delete share DeleteAt and differ in how they treat an invalid index: ignore it, log it or throw.
 */
namespace Brinewake.Core.Helpers;

/// <summary>Changes to arrays in saved records; each change replaces the array.</summary>
public static class ArrayHelper
{
    /// <param name="insertAt">An invalid index means the end.</param>
    public static void AddArrayElement<T>(ref T[]? source, T elem, int insertAt = -1)
    {
        var all = source ?? [];
        // The length itself is a valid index and appends. With 3 elements, 0 to 3 insert at that
        // place, while -1 and 4 fall back to the end.
        var at = insertAt >= 0 && insertAt <= all.Length ? insertAt : all.Length;
        source = [.. all[..at], elem, .. all[at..]];
    }

    /// <summary>An invalid index changes nothing.</summary>
    public static void DeleteAt<T>(ref T[] source, int index)
    {
        if (index >= 0 && index < source.Length) source = [.. source[..index], .. source[(index + 1)..]];
    }

    /// <summary>Like DeleteAt, but logs an invalid index.</summary>
    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        if (index < 0 || index >= array.Length) World.Current.Log.Warn("invalid index in DeleteArrayElement: " + index);
        DeleteAt(ref array, index);
    }

    /// <summary>
    /// Throws on an invalid index and leaves the array as it was.
    /// </summary>
    public static void DeleteElement<T>(ref T[] source, int index)
    {
        if (index < 0 || index >= source.Length) throw new ArgumentOutOfRangeException(null, "Invalid index: " + index);
        DeleteAt(ref source, index);
    }

    /// <summary>
    /// The left elements come first, and null counts as empty.
    /// </summary>
    public static T[] Merge<T>(T[]? left, T[]? right) => [.. left ?? [], .. right ?? []];

    /// <summary>
    /// Cuts off the end or fills it with default values: [1, 2, 3] resized to 5 gives [1, 2, 3, 0,
    /// 0].
    /// </summary>
    public static T[] Resize<T>(T[] source, int newSize)
    {
        var resized = new T[newSize];
        Array.Copy(source, resized, Math.Min(source.Length, newSize));
        return resized;
    }

    /// <summary>
    /// Null gives -1, as if the element were missing, so Contains is false for it.
    /// </summary>
    public static int IndexOf<T>(T[]? source, T target) => source == null ? -1 : Array.IndexOf(source, target);
    public static bool Contains<T>(T[]? source, T target) => IndexOf(source, target) >= 0;
}
