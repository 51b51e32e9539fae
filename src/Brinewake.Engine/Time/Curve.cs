using System.Globalization;

namespace Brinewake.Engine.Time;

/// <summary>"0 0, 0.5 1, 1 0": a value over another, straight between its points and level beyond them.</summary>
public sealed class Curve(params Vector2[] points) : IParsable<Curve>
{
    public IReadOnlyList<Vector2> Points => points;

    public float At(float x)
    {
        if (points.Length == 0) return 0;
        if (x <= points[0].X) return points[0].Y;
        for (var i = 1; i < points.Length; i++)
            if (x <= points[i].X)
                return float.Lerp(points[i - 1].Y, points[i].Y, (x - points[i - 1].X) / (points[i].X - points[i - 1].X));
        return points[^1].Y;
    }

    public static Curve Parse(string text, IFormatProvider? format) => new([.. text.Split(',').Select(Point)]);

    static Vector2 Point(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y]
        ? new(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
        : throw new FormatException("Write the points as: x y, x y");

    public static bool TryParse(string? text, IFormatProvider? format, out Curve result) => throw new NotSupportedException();
}
