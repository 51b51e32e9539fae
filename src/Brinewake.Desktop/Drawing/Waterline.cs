/*
 * Computes a field of signed distances around a hull's outline, all of it in the constructor. One
 * side of the outline is mirrored into a closed polygon, and Distance measures to it from the
 * centre of each cell. The area is centred on the origin and reaches 3 units beyond the outline's
 * furthest points.
 */
using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>For points around a hull, the distance to its waterline, calculated from the hull's shape. The sea shader uses it for foam.</summary>
sealed class Waterline
{
    public const int Width = 96, Length = 192;
    const float Margin = 3, Height = 0.02f;

    public Waterline(Hull hull)
    {
        var right = hull.Outline(Height);
        Vector2[] line = [.. right, .. right.Reverse().Select(point => point with { X = -point.X })];
        HalfSize = new(right.Max(point => point.X) + Margin, right.Max(point => MathF.Abs(point.Y)) + Margin);
        // Each row writes only its own cells, so the rows can be calculated in parallel without
        // locks.
        Parallel.For(0, Length, y =>
        {
            // Both sides of a ship are symmetrical.
            for (var x = 0; x < Width / 2; x++)
                Distances[y * Width + x] = Distances[(y + 1) * Width - 1 - x] = Distance(line,
                    new Vector2((x + 0.5f) / Width * 2 - 1, (y + 0.5f) / Length * 2 - 1) * HalfSize);
        });
    }

    public float[] Distances { get; } = new float[Width * Length];
    public Vector2 HalfSize { get; }

    /// <summary>Negative inside the hull.</summary>
    static float Distance(ReadOnlySpan<Vector2> line, Vector2 point)
    {
        var (nearest, inside) = (float.MaxValue, false);
        for (int i = 0, j = line.Length - 1; i < line.Length; j = i++)
        {
            Vector2 edge = line[i] - line[j], from = point - line[j];
            var along = Math.Clamp(Vector2.Dot(from, edge) / MathF.Max(1e-6f, edge.LengthSquared()), 0, 1);
            nearest = MathF.Min(nearest, (from - edge * along).LengthSquared());
            // Each edge that a ray towards positive X crosses flips the state, so an odd number
            // means inside. Edges with equal Y at both ends fail the first test, which keeps the
            // division valid.
            if (line[i].Y > point.Y != line[j].Y > point.Y && point.X < edge.X * (point.Y - line[i].Y) / edge.Y + line[i].X) inside = !inside;
        }
        return inside ? -MathF.Sqrt(nearest) : MathF.Sqrt(nearest);
    }
}
