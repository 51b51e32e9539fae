using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The colours of texts and icons on a background, with an outline or a shadow that keeps them readable.</summary>
sealed record Ink(SKColor Text, SKColor Icon, SKColor Outline, SKColor Drop);
