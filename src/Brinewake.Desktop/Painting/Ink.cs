using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>What a ground gives the texts and icons on it: their colour, and a rim or a shade that keeps them readable.</summary>
sealed record Ink(SKColor Text, SKColor Icon, SKColor Outline, SKColor Drop);
