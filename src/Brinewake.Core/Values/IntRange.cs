/*
 * Holds two whole-number ends, parsed from text through RangeText, and draws from them with the
 * current world's generator. Read rejects "5;3", while the constructor leaves checking to callers
 * of Validate.
 */
using System.Globalization;

namespace Brinewake.Core.Values;

public sealed record IntRange(int min, int max)
{
    /// <summary>The upper end is excluded, unless both are equal.</summary>
    public int RandomValue => World.Current.Random.Engine.Range(min, max);
    public bool Validate() => max >= min;

    public static IntRange Read(string text)
    {
        // The invariant culture keeps parsing independent of the player's system settings.
        var (low, high) = RangeText.Ends(text, part => int.Parse(part, CultureInfo.InvariantCulture));
        return new IntRange(low, high) is var range && range.Validate() ? range : throw RangeText.WrongOrder(text);
    }

    public override string ToString() => min == max ? $"{min}" : $"{min};{max}";
}
