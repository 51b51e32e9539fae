namespace Brinewake.Engine.Interface;

/// <summary>Applies to everything below: opacity, whether it reacts to input, and whether the pointer hits it at all.</summary>
public sealed class Group : Widget
{
    public float Alpha { get; set; } = 1;
    /// <summary>How a partly visible group looks: 0 for translucent, 1 for revealed from the left, -1 for revealed from the right.</summary>
    public int Direction { get; set; }
    public bool Interactable { get; set; } = true;
    public bool Blocks { get; set; } = true;
    public bool IgnoreParent { get; set; }
    /// <summary>Not seen before the pictures of all images in it are ready, for things made of several.</summary>
    public bool Complete { get; set; }
    internal override void Attached() => Object.Group = this;
}
