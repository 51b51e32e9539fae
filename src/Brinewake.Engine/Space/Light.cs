namespace Brinewake.Engine.Space;

/// <summary>A lamp with a reach, or the sun when its reach is 0: then only its direction counts.</summary>
public sealed class Light : Component
{
    public Colour Colour { get; set; } = Colour.White;
    public float Intensity { get; set; } = 1;
    public float Reach { get; set; }
}
