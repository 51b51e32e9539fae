namespace Brinewake.Engine.Templating;

/// <summary>The name of a mesh. Files that name one which does not exist are reported.</summary>
public readonly record struct MeshKey(string Name) : IKey
{
    public static implicit operator MeshKey(string name) => new(name);
    public static implicit operator string(MeshKey key) => key.Name ?? "";
    public override string ToString() => Name ?? "";
}
