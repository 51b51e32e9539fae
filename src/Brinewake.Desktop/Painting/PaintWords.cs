/*
 * Turns the attributes of one theme entry into typed values and keeps track of which were asked
 * for. The typed readers all go through Read, which ticks the word off, applies a converter and
 * ties a failure to its attribute. Unread is therefore only meaningful after the entry's words
 * have all been read.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The attributes of an entry in the theme. Those never read are reported as mistakes.</summary>
sealed class PaintWords(Dictionary<string, XAttribute> words, Func<string, SKColor> colour)
{
    readonly HashSet<string> unread = [.. words.Keys];

    public IEnumerable<XAttribute> Unread => unread.Select(word => words[word]);

    public string? Text(string word) => Read<string?>(word, text => text, null);
    public SKColor Colour(string word, SKColor otherwise = default) => Read(word, colour, otherwise);
    public float Number(string word) => Read(word, Parse, 0);
    public bool Is(string word) => Read(word, bool.Parse, false);
    /// <summary>Whether a word is given that can only have this one value.</summary>
    public bool Is(string word, string value) => Read(word, text => text == value ? true : throw new FormatException($"Write: {value}"), false);
    public T One<T>(string word) where T : struct, Enum => Read(word, text => Enum.Parse<T>(text, ignoreCase: true), default);

    /// <summary>
    /// "6 3 90" gives Soft 6, Down 3 and Strength 90. A doubled space creates a fourth, empty part
    /// and is rejected.
    /// </summary>
    public Shade Shade(string word) => Read<Shade>(word, text => text.Split(' ') is [var soft, var down, var strength]
        ? new(Parse(soft), Parse(down), Parse(strength)) : throw new FormatException("Write: softness, way down, strength"), default);

    T Read<T>(string word, Func<string, T> read, T otherwise)
    {
        // Ticked off before the lookup, so asking is enough even if the conversion fails; removing
        // an absent word does nothing.
        unread.Remove(word);
        if (!words.TryGetValue(word, out var given)) return otherwise;
        try { return read(given.Value); }
        catch (Exception bad) when (bad is FormatException or ArgumentException) { throw new ContentException(given, bad.Message); }
    }

    static float Parse(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"'{text}' is no number");
}
