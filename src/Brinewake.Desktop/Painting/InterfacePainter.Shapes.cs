using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The grounds that are no boxes.</summary>
public sealed partial class InterfacePainter
{
    /// <summary>A dark sector that leaves clockwise from the top while an ability cools down.</summary>
    void PaintSweep(in Spot spot, Ground ground, float part)
    {
        if (part <= 0) return;
        brush.InUnits(spot);
        using var sector = new SKPathBuilder();
        sector.MoveTo(spot.Width / 2, spot.Height / 2);
        if (part < 1) sector.ArcTo(spot.Box, -90, -360 * part, false);
        else sector.AddOval(spot.Box, SKPathDirection.Clockwise);
        sector.Close();
        using var path = sector.Detach();
        brush.Path(path, ground.Top);
    }

    /// <summary>The tip of a speech bubble or tooltip; it points down.</summary>
    void PaintTail(in Spot spot, Ground ground) => PaintPolygon(spot, ground.Top, [new(0, 0), new(spot.Width, 0), new(spot.Width / 2, spot.Height)]);

    void PaintRibbon(in Spot spot, Ground ground)
    {
        const float back = 60, reach = 96, notch = 56, drop = 30;
        for (var side = -1; side <= 1; side += 2)
        {
            var edge = side < 0 ? 0 : spot.Width;
            PaintPolygon(spot, Slices.Mix(ground.Bottom, ground.Lip, 0.5f),
                [new(edge - side * back, drop), new(edge + side * reach, drop), new(edge + side * notch, spot.Height / 2 + drop), new(edge + side * reach, spot.Height + drop), new(edge - side * back, spot.Height + drop)]);
            PaintPolygon(spot, Slices.Mix(ground.Lip, new(0x0A, 0x1C, 0x48), 0.45f), [new(edge - side * back, spot.Height - 2), new(edge, spot.Height - 2), new(edge - side * back, spot.Height + drop)]);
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
}
