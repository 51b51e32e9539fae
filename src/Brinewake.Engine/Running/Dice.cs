/*
 * Draws every number from one seeded generator, so the same seed repeats results only if the calls
 * keep their order.
 */
namespace Brinewake.Engine.Running;

public sealed class Dice(int seed)
{
    readonly Random random = new(seed);
    /// <summary>0 to 1, both ends included.</summary>
    public float Value => random.Next(1 << 24) / (float)((1 << 24) - 1);
    public float Range(float low, float high) => low + (high - low) * Value;
    /// <summary>The upper end is excluded.</summary>
    public int Range(int low, int high) => high <= low ? low : random.Next(low, high);
    /// <summary>
    /// An empty list still asks for index 0, which throws in a list or array.
    /// </summary>
    public T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];
    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            // The i + 1 lets an item stay in place, which keeps all orders equally likely.
            var other = random.Next(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
