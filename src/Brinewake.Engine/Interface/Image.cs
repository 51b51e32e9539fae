namespace Brinewake.Engine.Interface;

public sealed class Image : Widget
{
    public Sprite? Sprite { get; set; }
    public Colour Colour { get; set; } = Colour.White;
    public float Fill { get; set; } = 1;
    public float Grey { get; set; }
}
