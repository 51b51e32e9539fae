namespace Brinewake.Desktop.Painting;

/// <summary>A soft shadow: its spread, its vertical offset and its darkness (0 to 255).</summary>
readonly record struct Shade(float Soft, float Down, float Strength);
