namespace Brinewake.Core;

public static class ArrayHelper
{
    /// <summary>Puts a shorter array in place. An index that is not there changes nothing.</summary>
    public static void DeleteArrayElement<T>(ref T[] array, int index)
    {
        if (index < 0 || index >= array.Length) World.Current.Log.Warn("invalid index in DeleteArrayElement: " + index);
        else array = [.. array[..index], .. array[(index + 1)..]];
    }
}
