/*
 * Describes a rectangle by its four corners, so that it can be rotated or mirrored. Sizes and
 * directions are derived from the corners each time, and the methods return new values.
 */
namespace Brinewake.Engine.Interface;

public readonly record struct Corners(Vector3 BottomLeft, Vector3 TopLeft, Vector3 TopRight, Vector3 BottomRight)
{
    public Vector3 Centre => (BottomLeft + TopRight) / 2;

    /// <summary>The axis-aligned box around it.</summary>
    public (Vector2 Low, Vector2 High) Bounds
    {
        get
        {
            // Once turned, any corner may be the lowest or highest, so all four are compared.
            var (low, high) = (Vector3.Min(Vector3.Min(BottomLeft, TopLeft), Vector3.Min(TopRight, BottomRight)),
                Vector3.Max(Vector3.Max(BottomLeft, TopLeft), Vector3.Max(TopRight, BottomRight)));
            return (new(low.X, low.Y), new(high.X, high.Y));
        }
    }

    /// <summary>Moves each side outwards, whichever way the corners are turned.</summary>
    public Corners Grown(float margin)
    {
        // Adding two opposite sides gives the rectangle's own right and up, so growth follows its
        // rotation.
        var (right, up) = (Numbers.Unit(BottomRight - BottomLeft + TopRight - TopLeft) * margin,
            Numbers.Unit(TopLeft - BottomLeft + TopRight - BottomRight) * margin);
        return new(BottomLeft - right - up, TopLeft - right + up, TopRight + right + up, BottomRight + right - up);
    }

    /// <summary>Whether a point in their plane lies inside.</summary>
    public bool Holds(Vector3 point)
    {
        // Each turn tells on which side of one edge the point lies; Z is ignored. In the unit
        // square, (2, 0.5) gives -2 for the left edge but 1 for the right, so it is outside.
        var turns = (Turn(BottomLeft, TopLeft), Turn(TopLeft, TopRight), Turn(TopRight, BottomRight), Turn(BottomRight, BottomLeft));
        // Both signs are accepted because mirroring reverses the corner order; zero, on an edge,
        // counts as inside.
        return turns is ( >= 0, >= 0, >= 0, >= 0) or ( <= 0, <= 0, <= 0, <= 0);

        float Turn(Vector3 from, Vector3 to) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
    }
}
