/*
 * Estimates the size of wrapped text by filling lines greedily, word by word, without any font;
 * the weight has no effect.
 */
namespace Brinewake.Engine.Interface;

/// <summary>Half an em for each character: enough for tests, the same everywhere.</summary>
public sealed class PlainTextMeasure : ITextMeasure
{
    public Vector2 Measure(string text, float size, float width, Weight weight = Weight.Black)
    {
        float line = 0, widest = 0, advance = size / 2;
        var lines = 1;
        foreach (var word in text.AsSpan().Split(' '))
        {
            var length = (word.End.Value - word.Start.Value) * advance;
            // A line's first word never wraps, however wide. At size 10 and width 30, "abc def"
            // needs 35, so it takes two lines.
            if (line > 0 && line + advance + length > width + 0.01f) (line, lines) = (0, lines + 1);
            line += (line > 0 ? advance : 0) + length;
            widest = Math.Max(widest, line);
        }
        return new(widest, lines * size * 1.25f);
    }
}
