using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>A text set in lines. Its glyphs count from the left end, the middle or the right end of the lines, as it is aligned, and from the top.</summary>
sealed record TextBlock(SKTextBlob? Glyphs, float Width, float Height) : IDisposable
{
    public void Dispose() => Glyphs?.Dispose();
}
