namespace Brinewake.Engine.Space;

/// <summary>A filled outline in its object's space. It closes itself.</summary>
public sealed class Patch : Component
{
    public List<Vector3> Points { get; set; } = [];
    public Colour Colour { get; set; } = Colour.White;
    /// <summary>The highest lies on top.</summary>
    public int Order { get; set; }
}
