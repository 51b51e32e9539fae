namespace Brinewake.Engine.Interface;

/// <summary>Holds for everything below: how much it shows, whether it reacts, and whether the pointer notices it at all.</summary>
public sealed class Group : Widget
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    public bool Blocks { get; set; } = true;
    public bool IgnoreParent { get; set; }
    internal override void Attached() => Object.Group = this;
}
