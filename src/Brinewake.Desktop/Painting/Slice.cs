using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>A ground kept as an image in real pixels. Its middle two columns may be stretched, so that one image serves every width.</summary>
sealed record Slice(SKImage Image, int Pad, bool Stretches)
{
    public SKRectI Middle { get; } = new(Image.Width / 2 - 1, Image.Height / 2 - 1, Image.Width / 2 + 1, Image.Height / 2 + 1);
}
