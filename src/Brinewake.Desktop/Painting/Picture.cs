using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>An image at its final size. A mask is drawn in another colour.</summary>
sealed record Picture(SKImage Image, bool IsMask);
