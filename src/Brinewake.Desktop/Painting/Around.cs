using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// What an object takes over from those around it: their movement under the pointer, the visible part of the screen, the ink, and the foot of their
/// card.
/// </summary>
readonly record struct Around(Matrix3x2 Moved, SKRect Visible, Ink Ink, Ground? Foot = null, bool Faded = false,
    bool OnGlass = false, float Zoom = 1);
