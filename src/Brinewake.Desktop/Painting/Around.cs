using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>
/// What an object inherits from its parents: movement under the pointer, the visible area of the screen, text colours, and the background for a
/// card's foot.
/// </summary>
readonly record struct Around(Matrix3x2 Moved, SKRect Visible, Ink Ink, Background? Foot = null, bool Faded = false,
    bool OnGlass = false, float Zoom = 1);
