using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// A background cached as an image in real pixels. Its two middle columns can be stretched, so that one image is sufficient for every width.
/// </summary>
sealed record Slice(SKImage Image, int Pad, bool Stretches)
{
    public SKRectI Middle { get; } = new(Image.Width / 2 - 1, Image.Height / 2 - 1, Image.Width / 2 + 1, Image.Height / 2 + 1);
}
