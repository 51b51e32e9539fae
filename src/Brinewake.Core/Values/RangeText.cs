/*
 * Splits range text for FloatRange and IntRange, which supply the number parser and check the
 * order themselves.
 */
namespace Brinewake.Core.Values;

/// <summary>Reads "3" or "3;5".</summary>
static class RangeText
{
    public static (T, T) Ends<T>(string text, Func<string, T> parse)
    {
        var parts = text.Split(';');
        // For "3" both indexes reach the same part, so the ends are equal.
        return parts.Length <= 2
            ? (parse(parts[0]), parse(parts[^1])) : throw new BadDataException("Wrong range format. Too many numbers or no numbers. Value: " + text);
    }

    public static BadDataException WrongOrder(string text) => new("Wrong number order. Value: " + text);
}
