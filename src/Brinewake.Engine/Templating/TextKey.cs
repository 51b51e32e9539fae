namespace Brinewake.Engine.Templating;

/// <summary>The key of a text. Files that name one which does not exist are reported.</summary>
public readonly record struct TextKey(string Name) : IKey
{
    public static implicit operator TextKey(string name) => new(name);
    public static implicit operator string(TextKey key) => key.Name ?? "";
    public override string ToString() => Name ?? "";
}
