using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>What an object takes over from those around it: their movement under the pointer, the visible part of the screen, and the ink.</summary>
readonly record struct Around(Matrix3x2 Moved, SKRect Visible, Ink Ink);
