/*
 * Builds the shapes that a stretched box cannot show: cooldown sectors, tails, ribbon ends, and
 * the rounded holes and glowing rims of a highlight. PaintBackground chooses among the first
 * three, while PaintHighlight obtains its holes from RoundedPath and passes them to PaintRim.
 * Coordinates are units of the spot with y pointing down, so brush.InUnits has to precede the
 * drawing of a path.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The part for backgrounds that are not boxes.</summary>
public sealed partial class InterfacePainter
{
    const float BreathEvery = 1.6f, RimLine = 5;

    /// <summary>A dark sector that shrinks clockwise from the top while an ability cools down.</summary>
    void PaintSweep(in Spot spot, Background background, float part)
    {
        if (part <= 0) return;
        brush.InUnits(spot);
        using var sector = new SKPathBuilder();
        sector.MoveTo(spot.Width / 2, spot.Height / 2);
        // The negative angle runs backwards from the top, so at 0.25 the upper left quarter is
        // still dark and the moving edge turns clockwise. A full turn needs the oval, because an
        // arc of 360 degrees counts as an empty one.
        if (part < 1) sector.ArcTo(spot.Box, -90, -360 * part, false);
        else sector.AddOval(spot.Box, SKPathDirection.Clockwise);
        sector.Close();
        using var path = sector.Detach();
        brush.Path(path, background.Top);
    }

    /// <summary>The tip of a speech bubble or tooltip, pointing down.</summary>
    void PaintTail(in Spot spot, Background background) =>
        PaintPolygon(spot, background.Top, [new(0, 0), new(spot.Width, 0), new(spot.Width / 2, spot.Height)]);

    /// <summary>
    /// Paints only the two ends and their folds. PaintBackground draws the box afterwards, which
    /// covers the 60 units by which each end reaches inwards.
    /// </summary>
    void PaintRibbon(in Spot spot, Background background)
    {
        const float back = 60, reach = 96, notch = 56, drop = 30;
        for (var side = -1; side <= 1; side += 2)
        {
            // Multiplying by side mirrors the corners: at a width of 400, the right end spans 340
            // to 496 and its notch cuts back to 456.
            var edge = side < 0 ? 0 : spot.Width;
            PaintPolygon(spot, Slices.Mix(background.Bottom, background.Lip, 0.5f),
                [new(edge - side * back, drop), new(edge + side * reach, drop), new(edge + side * notch, spot.Height / 2 + drop),
                    new(edge + side * reach, spot.Height + drop), new(edge - side * back, spot.Height + drop)]);
            PaintPolygon(spot, Slices.Mix(background.Lip, new(0x0A, 0x1C, 0x48), 0.45f),
                [new(edge - side * back, spot.Height - 2), new(edge, spot.Height - 2), new(edge - side * back, spot.Height + drop)]);
        }
    }

    void PaintPolygon(in Spot spot, SKColor colour, ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        brush.InUnits(spot);
        brush.Path(path, colour);
    }

    /// <summary>Four rounded corners. Each radius is at most half of the shorter adjacent side.</summary>
    static SKPath RoundedPath(Corners corners, Vector2 middle, float radius)
    {
        // The corners are relative to the pivot with y pointing up, hence the subtraction. The
        // caller must dispose the returned path.
        Vector2[] points = [.. new[]
        {
            corners.BottomLeft,
            corners.TopLeft,
            corners.TopRight,
            corners.BottomRight,
        }.Select(corner => new Vector2(middle.X + corner.X, middle.Y - corner.Y))];
        using var path = new SKPathBuilder();
        for (var i = 0; i < points.Length; i++)
        {
            var (before, corner, after) = (points[(i + 3) % 4], points[i], points[(i + 1) % 4]);
            var (start, end) = (Towards(corner, before), Towards(corner, after));
            if (i == 0) path.MoveTo(start.X, start.Y);
            else path.LineTo(start.X, start.Y);
            path.QuadTo(corner.X, corner.Y, end.X, end.Y);
        }
        path.Close();
        return path.Detach();

        // On a side of 40 a radius of 30 is cut to 20, so neighbouring curves meet without
        // overlapping. Sides of almost no length keep the corner, which avoids dividing by zero.
        Vector2 Towards(Vector2 from, Vector2 to) =>
            Vector2.Distance(from, to) is var way and > 0.01f ? Vector2.Lerp(from, to, Math.Min(radius / way, 0.5f)) : from;
    }

    /// <summary>A bright line surrounded by a soft, pulsating light.</summary>
    void PaintRim(SKPath path, SKColor colour)
    {
        var breath = ReducedMotion ? 0.5f : 0.5f - 0.5f * MathF.Cos((float)(world.RealTime % BreathEvery) / BreathEvery * MathF.Tau);
        // The faint lines overlap, so the light is strongest near the middle. Their widths go from
        // 8 to 17 at rest and from 10 to 25 at full breath.
        for (var halo = 1; halo <= 4; halo++) brush.Line(path, colour.WithAlpha(36), RimLine + halo * (3 + breath * 2));
        brush.Line(path, colour, RimLine);
    }
}
