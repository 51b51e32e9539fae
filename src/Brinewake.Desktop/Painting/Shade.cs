namespace Brinewake.Desktop.Painting;

/// <summary>A soft shadow: how far it spreads, how far it lies below, how dark it is (0 to 255).</summary>
readonly record struct Shade(float Soft, float Down, float Strength);
