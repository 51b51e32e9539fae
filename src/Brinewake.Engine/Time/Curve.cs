/*
 * Evaluates a function through points parsed from text. At joins them with straight lines; Smooth
 * finds the same segment, blends its ends with a cubic and leaves what lies outside to At. Both
 * search from the left, so the points must be in ascending order of X.
 */
using System.Globalization;

namespace Brinewake.Engine.Time;

/// <summary>"0 0, 0.5 1, 1 0": a function given by points, linear between them and constant beyond.</summary>
public sealed class Curve(params Vector2[] points) : IParsable<Curve>
{
    public float At(float x)
    {
        if (points.Length == 0) return 0;
        if (x <= points[0].X) return points[0].Y;
        // Takes the first segment ending at or after x, so two points with equal X make a jump and
        // their zero width is never divided by.
        for (var i = 1; i < points.Length; i++)
            if (x <= points[i].X)
                return float.Lerp(points[i - 1].Y, points[i].Y, (x - points[i - 1].X) / (points[i].X - points[i - 1].X));
        return points[^1].Y;
    }

    /// <summary>The same function without corners, level at its ends, highs and lows.</summary>
    public float Smooth(float x)
    {
        var next = 1;
        while (next < points.Length && x > points[next].X) next++;
        // The length test comes first because it also catches a curve without points, where
        // points[0] would throw.
        if (next >= points.Length || x <= points[0].X) return At(x);
        var (from, to) = (points[next - 1], points[next]);
        var length = to.X - from.X;
        var way = (x - from.X) / length;
        var left = 1 - way;
        // With 0 0, 0.5 1, 1 0 and x = 0.125, way is 0.25 and both slopes are 0, giving 0.0625 *
        // 2.5 = 0.156 where At gives 0.25.
        return left * left * (from.Y * (1 + 2 * way) + Slope(next - 1) * length * way)
            + way * way * (to.Y * (1 + 2 * left) - Slope(next) * length * left);
    }

    /// <summary>Zero at ends, highs and lows, else that of the line between the neighbours.</summary>
    float Slope(int point)
    {
        if (point == 0 || point == points.Length - 1) return 0;
        var (before, here, after) = (points[point - 1], points[point], points[point + 1]);
        return (here.Y - before.Y) * (after.Y - here.Y) <= 0 ? 0 : (after.Y - before.Y) / (after.X - before.X);
    }

    /// <summary>
    /// The format is ignored: numbers are read with a decimal point in every culture.
    /// </summary>
    public static Curve Parse(string text, IFormatProvider? format) => new([.. text.Split(',').Select(Point)]);

    static Vector2 Point(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var x, var y]
        ? new(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
        : throw new FormatException("Write the points as: x y, x y");

    public static bool TryParse(string? text, IFormatProvider? format, out Curve result) => throw new NotSupportedException();
}
