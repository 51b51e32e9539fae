namespace Brinewake.Engine.Space;

/// <summary>Something drawn: a mesh file by name, or a few shapes written in place.</summary>
public sealed class Model : Component
{
    public string? Mesh;
    public Shape[] Shapes = [];
    public Colour Colour { get; set; } = Colour.White;
    public Dictionary<string, float> Values { get; } = [];
}
