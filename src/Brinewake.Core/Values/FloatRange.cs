/*
 * Holds two float ends, parsed from text through RangeText, and draws random values between them
 * from the current world's generator. Only Read checks the order; the constructor accepts ends in
 * any order.
 */
using System.Globalization;

namespace Brinewake.Core.Values;

public sealed record FloatRange(float min, float max)
{
    /// <summary>Both ends included.</summary>
    public float RandomValue => World.Current.Random.Engine.Range(min, max);
    public float Mid => (min + max) * 0.5f;
    public bool Validate() => min <= max;

    public static FloatRange Read(string text)
    {
        var (low, high) = RangeText.Ends(text, Utils.ParseFloat);
        return new FloatRange(low, high) is var range && range.Validate() ? range : throw RangeText.WrongOrder(text);
    }

    /// <summary>
    /// Equal ends are written as one number, the short form that Read also takes.
    /// </summary>
    public override string ToString() => min == max ? Text(min) : $"{Text(min)};{Text(max)}";
    static string Text(float number) => number.ToString(CultureInfo.InvariantCulture);
}
