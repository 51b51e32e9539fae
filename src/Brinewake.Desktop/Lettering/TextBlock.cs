using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>
/// A text set in lines. Its glyphs count from the left end, the middle or the right end of the lines, as it is aligned, and from the top.
/// </summary>
sealed record TextBlock(TextBlock.Part[] Parts, float Width, float Height, bool IsCut = false) : IDisposable
{
    /// <summary>Glyphs of one colour; without one, that of the whole text.</summary>
    public readonly record struct Part(SKTextBlob Glyphs, SKColor? Colour);

    public void Dispose()
    {
        foreach (var part in Parts) part.Glyphs.Dispose();
    }
}
