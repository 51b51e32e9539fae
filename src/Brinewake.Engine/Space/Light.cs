namespace Brinewake.Engine.Space;

/// <summary>A lamp with a reach; with a reach of 0 it changes the light of the whole scene.</summary>
public sealed class Light : Component
{
    public Colour Colour { get; set; } = Colour.White;
    public float Intensity { get; set; } = 1;
    public float Reach { get; set; }
}
