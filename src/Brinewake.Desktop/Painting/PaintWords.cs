using System.Globalization;
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The attributes of a paint. Those that nobody has asked for in the end are mistakes.</summary>
sealed class PaintWords(Dictionary<string, string> words, Func<string, SKColor> colour)
{
    readonly HashSet<string> unread = [.. words.Keys];

    public IEnumerable<string> Unread => unread;

    public string? Text(string word)
    {
        unread.Remove(word);
        return words.GetValueOrDefault(word);
    }

    public SKColor Colour(string word, SKColor otherwise = default) => Text(word) is { } text ? colour(text) : otherwise;
    public float Number(string word) => Text(word) is { } text ? Number(word, text) : 0;
    public bool Is(string word) => Text(word) is { } text && bool.Parse(text);
    public T One<T>(string word) where T : struct, Enum => Text(word) is { } text ? Enum.Parse<T>(text, ignoreCase: true) : default;

    public Shade Shade(string word) => (Text(word) ?? "0 0 0").Split(' ') is [var soft, var down, var strength]
        ? new(Number(word, soft), Number(word, down), Number(word, strength)) : throw new FormatException($"{word}: softness, way down, strength");

    static float Number(string word, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"{word}=\"{text}\" is no number");
}
