namespace Brinewake.Engine.Space;

/// <summary>A visible object: the name of its mesh and what may change about its looks.</summary>
public sealed class Model : Component
{
    public MeshKey? Mesh { get; set; }
    public Colour Colour { get; set; } = Colour.White;
    /// <summary>Other colours for the same mesh, as enemy ships have; empty for the usual ones.</summary>
    public string Palette { get; set; } = "";
    /// <summary>Name of a special shader; empty for the plain one.</summary>
    public string Shader { get; set; } = "";
    /// <summary>Named values that some shaders read: "dissolve", "damage", "wet".</summary>
    public Dictionary<string, float> Values { get; } = [];
    public Dictionary<string, Colour> Colours { get; } = [];
}
