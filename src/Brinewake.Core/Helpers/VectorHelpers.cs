namespace Brinewake.Core.Helpers;

public static class VectorHelpers
{
    public static float DistanceSquared(Vector2 left, Vector2 right) => Vector2.DistanceSquared(left, right);

    /// <summary>Positive if the three points turn counter-clockwise, 0 if they lie on a line.</summary>
    public static float CCW(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
