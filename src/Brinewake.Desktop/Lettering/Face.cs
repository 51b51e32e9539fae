using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Brinewake.Desktop.Lettering;

/// <summary>One typeface. Words are shaped at a fixed size, and the result is scaled to every other size.</summary>
sealed class Face(SKTypeface typeface) : IDisposable
{
    const float ShapingSize = 100;
    readonly SKShaper shaper = new(typeface);
    readonly SKFont shaping = Sized(typeface, ShapingSize);
    readonly Dictionary<float, SKFont> fonts = [];

    // Without hinting the width is proportional to the size, so that texts that are fitted into a box do not jump.
    static SKFont Sized(SKTypeface typeface, float size) =>
        new(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias };

    public SKFont At(float size) => fonts.TryGetValue(size, out var font) ? font : fonts[size] = Sized(typeface, size);
    public bool Has(int character) => shaping.ContainsGlyph(character);

    /// <summary>Adds the glyphs of a text that this face contains, in em units, and returns the text's length.</summary>
    public float Shape(string text, int face, float from, List<Glyph> into)
    {
        var shaped = shaper.Shape(text, shaping);
        for (var i = 0; i < shaped.Codepoints.Length; i++)
            into.Add(new(face, (ushort)shaped.Codepoints[i], from + shaped.Points[i].X / ShapingSize, shaped.Points[i].Y / ShapingSize));
        return shaped.Width / ShapingSize;
    }

    public void Dispose()
    {
        foreach (var font in fonts.Values) font.Dispose();
        shaping.Dispose();
        shaper.Dispose();
        typeface.Dispose();
    }
}
