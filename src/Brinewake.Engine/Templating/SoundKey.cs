namespace Brinewake.Engine.Templating;

/// <summary>The name of a sound. Files that name one which does not exist are reported.</summary>
public readonly record struct SoundKey(string Name) : IKey
{
    public static implicit operator string(SoundKey key) => key.Name ?? "";
    public override string ToString() => Name ?? "";
}
