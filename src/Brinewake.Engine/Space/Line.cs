namespace Brinewake.Engine.Space;

/// <summary>A line through points of its object's space.</summary>
public sealed class Line : Component
{
    public List<Vector3> Points { get; set; } = [];
    public Colour Colour { get; set; } = Colour.White;
    public float Width { get; set; } = 0.05f;
    /// <summary>The share of its length that shows, from the first point on.</summary>
    public float Shown { get; set; } = 1;
    /// <summary>Length of a dash and of the gap after it; 0 for an unbroken line.</summary>
    public float Dash { get; set; }
    /// <summary>Joins the last point to the first.</summary>
    public bool Loop { get; set; }
    /// <summary>On a Sketch the highest lies on top; in the world the nearest does.</summary>
    public int Order { get; set; }
}
