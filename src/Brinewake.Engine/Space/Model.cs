namespace Brinewake.Engine.Space;

/// <summary>A visible object: the name of its mesh and what may change about its looks.</summary>
public sealed class Model : Component
{
    public MeshKey? Mesh { get; set; }
    public Colour Colour { get; set; } = Colour.White;
    /// <summary>Other colours for the same mesh, as enemy ships have; empty for the usual ones.</summary>
    public string Palette { get; set; } = "";
    /// <summary>Groups the models that change together, such as sails. All are drawn with the same shader.</summary>
    public string Shader { get; set; } = "";
    /// <summary>The renderer knows "Dissolve", "_HitValue" (a flash), "_BaseColor" (brightness) and the sea's currents. It ignores all others.</summary>
    public Dictionary<string, float> Values { get; } = [];
    public Dictionary<string, Colour> Colours { get; } = [];
}
