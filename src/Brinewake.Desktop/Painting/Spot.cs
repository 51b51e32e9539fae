using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>Where an object lies on the screen. Its own units count from its upper left corner, down and to the right.</summary>
readonly record struct Spot(Matrix3x2 ToScreen, float Width, float Height, bool Straight)
{
    public SKRect Box => new(0, 0, Width, Height);
}
