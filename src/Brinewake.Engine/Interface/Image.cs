namespace Brinewake.Engine.Interface;

public sealed class Image : Widget
{
    public Sprite? Sprite { get; set; }
    /// <summary>If not set, a flat icon takes the ink colour of the background below, and a picture keeps its own colours.</summary>
    public Colour Colour { get; set; }
    public float Fill { get; set; } = 1;
    public float Grey { get; set; }
}
