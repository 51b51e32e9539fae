namespace Brinewake.Engine.Templating;

/// <summary>The name of a painted background. Files that name one which does not exist are reported.</summary>
public readonly record struct PaintKey(string Name) : IKey
{
    public static implicit operator PaintKey(string? paint) => new(paint ?? "");
    public static implicit operator string(PaintKey key) => key.Name ?? "";
    public override string ToString() => Name ?? "";
}
