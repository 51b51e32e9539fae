namespace Brinewake.Engine.Space;

/// <summary>One piece of a model. The engine keeps the numbers; the drawing half makes the mesh.</summary>
public abstract class Shape
{
    public Vector3 At, Turn;
    public Colour Colour;
    public float Gloss, Glow;
    public string Mirror = "";
}
