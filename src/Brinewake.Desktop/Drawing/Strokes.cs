/*
 * Turns lines and trails into flat strokes appended to the caller's particle list, one for each
 * straight piece or dash. The public overloads cut their input into pieces; the private one finds
 * each piece's middle, sideways direction and depth as seen from the eye. Nothing is kept between
 * calls.
 */
namespace Brinewake.Desktop.Drawing;

/// <summary>Draws lines and trails as flat strips that face the camera.</summary>
static class Strokes
{
    public static void Add(List<Particle> into, in Eye eye, Trail trail)
    {
        var (before, now) = ((Vector3?)null, trail.World.Time);
        foreach (var (place, time) in trail.Places)
        {
            // Falls from 1 for a new place to 0 at the age of Seconds: at a quarter of that age it
            // is 0.75, and the width factor 0.825. Expired places draw nothing but still become
            // the start of the next piece.
            var fresh = 1 - (float)(now - time) / trail.Seconds;
            if (before is { } from && fresh > 0) Add(into, eye, from, place, trail.Width * (0.3f + 0.7f * fresh), trail.Colour.Faded(fresh));
            before = place;
        }
    }

    public static void Add(List<Particle> into, in Eye eye, Line line, in Matrix4x4 place)
    {
        var (length, done) = (0f, 0f);
        var points = line.Loop && line.Points.Count > 2 ? [.. line.Points, line.Points[0]] : line.Points;
        for (var i = 1; i < points.Count; i++) length += Vector3.Distance(points[i - 1], points[i]);
        var shown = length * line.Shown;
        for (var i = 1; i < points.Count && done < shown; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            var part = Vector3.Distance(from, to);
            for (var at = 0f; at < part && done + at < shown;)
            {
                // The dash pattern continues across corners.
                var beat = line.Dash <= 0 ? 0 : (done + at) % (2 * line.Dash);
                // A step ends at the next change between dash and gap, at the corner or at the end
                // of the shown length. On the first piece with Dash 2 and at 3, the change is at
                // 4.0001; the small extra stops rounding from holding the loop before it.
                var next = MathF.Min(MathF.Min(part, shown - done),
                    line.Dash <= 0 ? part : at + (beat < line.Dash ? line.Dash : 2 * line.Dash) - beat + 1e-4f);
                if (line.Dash <= 0 || beat < line.Dash)
                    Add(into, eye, Vector3.Transform(Vector3.Lerp(from, to, at / part), place),
                        Vector3.Transform(Vector3.Lerp(from, to, next / part), place), line.Width, line.Colour);
                at = next;
            }
            done += part;
        }
    }

    static void Add(List<Particle> into, in Eye eye, Vector3 from, Vector3 to, float width, Colour colour)
    {
        var (middle, half) = ((from + to) / 2, (to - from) / 2);
        var side = Vector3.Cross(half, eye.Flat ? eye.Forward : middle - eye.Place);
        // A piece that has no length or points straight at the eye has no side, and normalizing
        // would give NaN.
        if (side.LengthSquared() < 1e-10f) return;
        into.Add(new(ParticleKind.Stroke, 0, middle, half, Vector3.Normalize(side) * (width / 2), colour,
            Vector3.Dot(middle - eye.Place, eye.Forward)));
    }
}
