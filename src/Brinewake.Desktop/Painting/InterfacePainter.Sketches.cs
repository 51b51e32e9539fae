/*
 * Draws the free lines and patches found under a sketch object, in screen pixels instead of the
 * units of the spot. PaintSketch collects both kinds, sorts them by Order and calls PaintPatch or
 * PaintLine, which get their outlines from PathOf. Both rely on the reset matrix that PaintSketch
 * sets up and takes back.
 */
using SkiaSharp;

namespace Brinewake.Desktop.Painting;

public sealed partial class InterfacePainter
{
    /// <summary>Lines and patches are defined in the space of their own objects. On a flat surface their units are pixels.</summary>
    void PaintSketch(in Spot spot, SceneObject sketch)
    {
        var patches = sketch.FindAll<Patch>().Where(patch => patch is { Running: true, Colour.A: > 0, Points.Count: > 2 })
            .Select(patch => (patch.Order, Paint: (Action)(() => PaintPatch(patch))));
        var lines = sketch.FindAll<Line>().Where(line => line is { Running: true, Colour.A: > 0, Points.Count: > 1 })
            .Select(line => (line.Order, Paint: (Action)(() => PaintLine(line))));
        brush.InUnits(spot);
        // The clip is set while the spot's matrix applies and stays in place when the matrix is
        // reset for the points, which PathOf already gives in pixels.
        canvas.Save();
        canvas.ClipRect(spot.Box);
        canvas.ResetMatrix();
        // The sort is stable, so at equal Order patches lie beneath lines.
        foreach (var (_, paint) in patches.Concat(lines).OrderBy(one => one.Order)) paint();
        canvas.Restore();
    }

    void PaintPatch(Patch patch)
    {
        using var path = PathOf(patch.Points, patch.Object, isClosed: true);
        using var fill = new SKPaint { Color = Colour(patch.Colour, default), IsAntialias = true };
        canvas.DrawPath(path, fill);
    }

    void PaintLine(Line line)
    {
        using var path = PathOf(line.Points, line.Object, line.Loop);
        using var stroke = new SKPaint
        {
            Color = Colour(line.Colour, default),
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = line.Width * SizeOf(line.Object),
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(path, stroke);
    }

    /// <summary>
    /// Length of the transformed x axis, which rotation does not change; a scale of 2 doubles the
    /// line width.
    /// </summary>
    static float SizeOf(SceneObject thing) => new Vector3(thing.ToWorld.M11, thing.ToWorld.M12, thing.ToWorld.M13).Length();

    SKPath PathOf(List<Vector3> points, SceneObject thing, bool isClosed)
    {
        var place = thing.ToWorld;
        using var builder = new SKPathBuilder();
        // World y points up, so on a screen 1080 high a point at 100 lands at 980.
        builder.AddPoly([.. points.Select(point => Vector3.Transform(point, place)).Select(at => new SKPoint(at.X, world.Ui.Screen.Y - at.Y))],
            isClosed);
        return builder.Detach();
    }
}
