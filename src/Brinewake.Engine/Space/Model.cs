namespace Brinewake.Engine.Space;

/// <summary>A drawn thing: the name of a mesh and what may change about its looks.</summary>
public sealed class Model : Component
{
    public MeshKey? Mesh { get; set; }
    public Colour Colour { get; set; } = Colour.White;
    /// <summary>A second set of paints for the same mesh, as the other side's ships have; left out, the usual one.</summary>
    public string Palette { get; set; } = "";
    /// <summary>How its surface is drawn, by name; left out, plainly.</summary>
    public string Shader { get; set; } = "";
    /// <summary>What single looks understand by name: "dissolve", "damage", "wet".</summary>
    public Dictionary<string, float> Values { get; } = [];
    public Dictionary<string, Colour> Colours { get; } = [];
}
