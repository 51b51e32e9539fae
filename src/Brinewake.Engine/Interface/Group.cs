namespace Brinewake.Engine.Interface;

/// <summary>Applies to everything below: opacity, whether it reacts to input, and whether the pointer hits it at all.</summary>
public sealed class Group : Widget
{
    public float Alpha { get; set; } = 1;
    /// <summary>What shows in part shows through; with 1 it spreads from the left instead, with -1 from the right.</summary>
    public int Direction { get; set; }
    public bool Interactable { get; set; } = true;
    public bool Blocks { get; set; } = true;
    public bool IgnoreParent { get; set; }
    internal override void Attached() => Object.Group = this;
}
