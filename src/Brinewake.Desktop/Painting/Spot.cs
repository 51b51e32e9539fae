using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The position of an object on the screen. Its own units start at the upper left corner, with y pointing down.</summary>
readonly record struct Spot(Matrix3x2 ToScreen, float Width, float Height, bool Straight)
{
    public SKRect Box => new(0, 0, Width, Height);
}
