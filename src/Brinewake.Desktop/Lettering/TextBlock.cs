using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>
/// A text laid out in lines. Horizontal positions are relative to the start, centre or end of the lines, depending on the alignment.
/// </summary>
sealed record TextBlock(TextBlock.Part[] Parts, float Width, float Height, bool IsCut = false) : IDisposable
{
    /// <summary>Glyphs of the same colour, which is null for the text's own colour.</summary>
    public readonly record struct Part(SKTextBlob Glyphs, SKColor? Colour);

    public void Dispose()
    {
        foreach (var part in Parts) part.Glyphs.Dispose();
    }
}
