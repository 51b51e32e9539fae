namespace Brinewake.Core.Helpers;

/// <summary>Random choices for battles, rewards and the lobby. All draw from the game's shared stream, so that a seed repeats them.</summary>
public static partial class Utils
{
    static Dice Dice => World.Current.Random.Shared;

    public static int Random() => Dice.Range(0, int.MaxValue);

    /// <summary>The upper end is excluded.</summary>
    public static int Random(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        return Dice.Range(minValue, maxValue);
    }

    /// <summary>From 0 up to but excluding 1.</summary>
    public static float RandomFloat() => Dice.Range(0, 1 << 24) / (float)(1 << 24);

    /// <summary>A random element, or the type's default if the list is empty.</summary>
    public static T? Random<T>(IEnumerable<T> list)
    {
        var all = list as IReadOnlyList<T> ?? [.. list];
        return all.Count == 0 ? default : all[Random(0, all.Count)];
    }

    /// <summary>The index of a random option, weighted by its chance.</summary>
    public static int RandomRangeWithChances(IEnumerable<int> chances)
    {
        var sum = chances.Sum();
        if (sum < 1) throw new InvalidOperationException("RandomRangeWithChances: total sum is 0 or below");
        var (drawn, index) = (Random(0, sum), 0);
        foreach (var chance in chances)
        {
            if (drawn < chance) return index;
            drawn -= chance;
            index++;
        }
        return 0;
    }

    /// <summary>A random id, weighted by its value; the default id if no weight is above 0.</summary>
    public static int GetRandomObjectAccordingProbability(IReadOnlyDictionary<int, int> probabilityMap, int defaultId)
    {
        var possible = probabilityMap.Where(entry => entry.Value > 0).ToArray();
        if (possible.Length == 0) return defaultId;
        return possible[RandomRangeWithChances(possible.Select(entry => entry.Value))].Key;
    }

    /// <summary>Removes the chosen ids from the map.</summary>
    public static int[] GetRandomDistinctObjectsAccordingProbability(Dictionary<int, int> probabilityMap, int defaultId, int count)
    {
        var drawn = new List<int>();
        for (var left = Math.Min(count, probabilityMap.Count); left > 0; left--)
        {
            var id = GetRandomObjectAccordingProbability(probabilityMap, defaultId);
            if (!drawn.Contains(id)) drawn.Add(id);
            probabilityMap.Remove(id);
        }
        return [.. drawn];
    }

    public static void Shuffle<T>(IList<T> ts)
    {
        for (var i = 0; i < ts.Count - 1; i++)
        {
            var other = Random(i, ts.Count);
            (ts[i], ts[other]) = (ts[other], ts[i]);
        }
    }

    /// <summary>Returns the same entries in random order; the argument is not changed.</summary>
    public static Dictionary<TKey, TValue> Shuffle<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> dictionary) where TKey : notnull =>
        dictionary.OrderBy(_ => Random()).ToDictionary(entry => entry.Key, entry => entry.Value);
}
