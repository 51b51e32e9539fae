using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>An image at its final size. A mask has no colours of its own.</summary>
sealed record Picture(SKImage Image, bool IsMask);
