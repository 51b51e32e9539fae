/*
 * Turns sizes, outlines and paths into triangles at the shaper's current Place and in its current
 * Finish. Box and Prism consist of flat faces, which Face turns towards a given direction, so
 * their corners may be listed either way round. The round shapes and Beam fill a grid of points
 * for Sheet, whose rows and columns must keep their direction or the surface turns inside out.
 * Cylinder and Capsule only compose an outline and leave the grid to Lathe. A grid that goes full
 * circle stores its first column again as its last, and "closed" lets Sheet join the normals
 * there.
 */
namespace Brinewake.Desktop.Modelling;

/// <summary>The solid shapes that models consist of.</summary>
static class Solids
{
    /// <summary>The origin is at the centre. The bevel makes the box look less artificial.</summary>
    public static void Box(this Shaper shaper, Vector3 size, float bevel = 0.02f, Vector2? taper = null, bool underside = true)
    {
        if (shaper.Coarse) bevel = 0;
        var half = size / 2;
        // The limit keeps a small flat area on each face. A bar 0.035 wide gets a bevel of about
        // 0.0166 instead of 0.02.
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.95f);
        // The taper is the size of the top relative to the bottom, kept here as the change: 0.5
        // becomes -0.5.
        var narrow = (taper ?? Vector2.One) - Vector2.One;
        ReadOnlySpan<int> signs = [-1, 1];
        foreach (var one in signs)
        {
            shaper.Face(new(one, 0, 0), At(one, -1, -1, 0), At(one, 1, -1, 0), At(one, 1, 1, 0), At(one, -1, 1, 0));
            // For "one" = -1 this is the bottom. Without an underside the bevels and corners
            // around it are left out below as well.
            if (underside || one > 0) shaper.Face(new(0, one, 0), At(-1, one, -1, 1), At(1, one, -1, 1), At(1, one, 1, 1), At(-1, one, 1, 1));
            shaper.Face(new(0, 0, one), At(-1, -1, one, 2), At(1, -1, one, 2), At(1, 1, one, 2), At(-1, 1, one, 2));
            foreach (var two in signs)
            {
                if (bevel <= 0) continue;
                // A bevel joins the two neighbouring faces: the last argument of At names the face
                // that a corner belongs to.
                shaper.Face(new(one, 0, two), At(one, -1, two, 0), At(one, 1, two, 0), At(one, 1, two, 2), At(one, -1, two, 2));
                if (!underside && two < 0) continue;
                shaper.Face(new(one, two, 0), At(one, two, -1, 0), At(one, two, 1, 0), At(one, two, 1, 1), At(one, two, -1, 1));
                shaper.Face(new(0, two, one), At(-1, two, one, 1), At(1, two, one, 1), At(1, two, one, 2), At(-1, two, one, 2));
                foreach (var three in signs)
                    shaper.Face(new(one, two, three), At(one, two, three, 0), At(one, two, three, 1), At(one, two, three, 2));
            }
        }

        // A corner of the face perpendicular to an axis. The bevel reduces the other two coordinates.
        Vector3 At(int x, int y, int z, int axis)
        {
            // The height from 0 at the bottom to 1 at the top, at which the taper takes full
            // effect. It includes the bevel, so bevelled corners stay on the slanted sides.
            var up = (y * (half.Y - (axis == 1 ? 0 : bevel)) + half.Y) / size.Y;
            return new(x * (half.X - (axis == 0 ? 0 : bevel)) * (1 + narrow.X * up), up * size.Y - half.Y,
                z * (half.Z - (axis == 2 ? 0 : bevel)) * (1 + narrow.Y * up));
        }
    }

    /// <summary>Rotates an outline of (radius, height) points around the y axis, from bottom to top. A repeated point creates a hard edge.</summary>
    public static void Lathe(this Shaper shaper, ReadOnlySpan<Vector2> outline, int sides = 12, bool smooth = true, float arc = 360)
    {
        var start = 0;
        sides = shaper.Sides(sides);
        for (var i = 1; i <= outline.Length; i++)
        {
            // Collects points until one is repeated or the outline ends. Each run becomes a sheet
            // of its own, and as normals are only averaged within a sheet, the edge between two
            // runs stays hard. A run of one point has no surface.
            if (i < outline.Length && (outline[i] - outline[i - 1]).LengthSquared() > 1e-10f) continue;
            if (i - start > 1) shaper.Sheet(Turned(outline[start..i], sides, arc), smooth, closed: arc >= 360);
            start = i;
        }
    }

    static Vector3[,] Turned(ReadOnlySpan<Vector2> outline, int sides, float arc)
    {
        var points = new Vector3[outline.Length, sides + 1];
        for (var side = 0; side <= sides; side++)
        {
            // Side 0 lies on the z axis and the next ones turn towards x. Together with an outline
            // from bottom to top this makes the front face away from the axis.
            var (sin, cos) = MathF.SinCos(side * arc * MathF.PI / 180 / sides);
            for (var row = 0; row < outline.Length; row++) points[row, side] = new(outline[row].X * sin, outline[row].Y, outline[row].X * cos);
        }
        return points;
    }

    public static void Cylinder(this Shaper shaper, float bottom, float top, float height, int sides = 10, bool smooth = true, float bevel = 0.012f)
    {
        if (shaper.Coarse)
        {
            // Bottom, wall and top as three runs without a bevel. The number of sides is passed on
            // unreduced, because Lathe reduces it.
            shaper.Lathe([new(0, 0), new(bottom, 0), new(bottom, 0), new(top, height), new(top, height), new(0, height)], sides, smooth);
            return;
        }
        // At most a third of the height and of the larger radius, so that the two bevels cannot
        // meet: a disc 0.03 high gets 0.01.
        bevel = MathF.Min(bevel, MathF.Min(height, MathF.Max(bottom, top)) / 3);
        // For a cone one radius is 0, and subtracting the bevel must not take it below the axis.
        float low = MathF.Max(0, bottom - bevel), high = MathF.Max(0, top - bevel);
        shaper.Lathe([new(0, 0), new(low, 0), new(low, 0), new(bottom, bevel), new(bottom, bevel), new(top, height - bevel), new(top, height - bevel),
            new(high, height), new(high, height), new(0, height)], sides, smooth);
    }

    /// <summary>The part of a sphere between two latitudes, for domes and caps.</summary>
    public static void Ball(this Shaper shaper, Vector3 radius, int sides = 12, int rings = 8, float from = -90, float to = 90, bool smooth = true)
    {
        (sides, rings) = (shaper.Sides(sides), shaper.Sides(rings));
        var points = new Vector3[rings + 1, sides + 1];
        for (var ring = 0; ring <= rings; ring++)
        {
            // Latitude -90 is the bottom and 90 the top, so the rings run upwards. A ball that
            // ends before a pole stays open there.
            var (up, out_) = MathF.SinCos((from + (to - from) * ring / rings) * MathF.PI / 180);
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                // Each axis has its own radius, so unequal values make an ellipsoid.
                points[ring, side] = new Vector3(out_ * sin, up, out_ * cos) * radius;
            }
        }
        shaper.Sheet(points, smooth, closed: true);
    }

    /// <summary>The origin is at the bottom.</summary>
    public static void Capsule(this Shaper shaper, float radius, float height, int sides = 12, float topScale = 1)
    {
        var steps = shaper.Sides(4);
        var top = radius * topScale;
        // Two quarter circles, the lower one from the axis outwards and the upper one back to it.
        // The step between them forms the straight side.
        Span<Vector2> outline = stackalloc Vector2[2 * (steps + 1)];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 / steps);
            // With radius 0.5 and height 2 the side reaches from 0.5 to 1.5. The height should be
            // at least the sum of both radii, or the outline turns back down.
            outline[i] = new(radius * sin, radius - radius * cos);
            outline[steps + 1 + i] = new(top * cos, height - top + top * sin);
        }
        shaper.Lathe(outline, sides);
    }

    /// <summary>
    /// The thickness is the radius of the tube, not its width: radius 1 and thickness 0.1 reach
    /// from 0.9 to 1.1. The tube has at most six sides, five if the shaper is coarse.
    /// </summary>
    public static void Ring(this Shaper shaper, float radius, float thickness, int sides = 16, int round = 6, float arc = 360)
    {
        (sides, round) = (shaper.Sides(sides), Math.Min(round, shaper.Sides(6)));
        var points = new Vector3[round + 1, sides + 1];
        for (var i = 0; i <= round; i++)
        {
            var (up, out_) = MathF.SinCos(i * MathF.Tau / round);
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * arc * MathF.PI / 180 / sides);
                var reach = radius + thickness * out_;
                points[i, side] = new(reach * sin, thickness * up, reach * cos);
            }
        }
        shaper.Sheet(points, closed: true);
    }

    /// <summary>A beam along a path, such as a rope with many sides or a rail with four.</summary>
    public static void Beam(this Shaper shaper, ReadOnlySpan<Vector3> path, float width, float height, int sides = 4, bool smooth = false,
        bool ends = true, Vector3? upwards = null)
    {
        // Four sides are kept even if the shaper is coarse, since fewer would change the shape of
        // a rail.
        if (sides > 4) sides = Math.Max(4, shaper.Sides(sides));
        var last = path.Length - 1;
        var points = new Vector3[path.Length, sides + 1];
        // The width of a rail is measured between its flat sides, not between its corners.
        var reach = sides == 4 ? MathF.Sqrt(2) / 2 : 0.5f;
        for (var i = 0; i <= last; i++)
        {
            // The direction at a point is taken from its two neighbours, so a bend is shared
            // evenly between the pieces; an end uses its only piece. The path needs at least two
            // different points.
            var along = Vector3.Normalize(path[Math.Min(last, i + 1)] - path[Math.Max(0, i - 1)]);
            // For a nearly vertical path y would be almost parallel to the path and give no usable
            // sideways direction, so z takes its place.
            var side = Vector3.Normalize(Vector3.Cross(upwards ?? (MathF.Abs(along.Y) > 0.98f ? Vector3.UnitZ : Vector3.UnitY), along));
            var up = Vector3.Cross(along, side);
            for (var k = 0; k <= sides; k++)
            {
                // The half step puts the corners of a rail at 45 degrees. With the factor for four
                // sides, a width of 0.24 reaches exactly 0.12 to each side.
                var (sin, cos) = MathF.SinCos((k + 0.5f) * MathF.Tau / sides);
                points[i, k] = path[i] + (side * (cos * width) + up * (sin * height)) * reach;
            }
        }
        shaper.Sheet(points, smooth, closed: true);
        if (!ends) return;
        // Each end is closed by a fan of triangles that faces away from the neighbouring point.
        foreach (var (end, inner) in ((int, int)[])[(0, 1), (last, last - 1)])
            for (var k = 1; k + 1 < sides; k++) shaper.Face(path[end] - path[inner], points[end, 0], points[end, k], points[end, k + 1]);
    }

    /// <summary>Extrudes an outline in x and y. All of it must be visible from its centre.</summary>
    public static void Prism(this Shaper shaper, ReadOnlySpan<Vector2> outline, float depth, float bevel = 0)
    {
        if (shaper.Coarse) bevel = 0;
        // The mean of the corners, from which all faces fan out and outward directions are
        // measured. That is why it must see the whole outline.
        var middle = Vector2.Zero;
        foreach (var point in outline) middle += point / outline.Length;
        var front = depth / 2;
        for (var i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length], insideA = Inner(a), insideB = Inner(b);
            var outwards = new Vector3((a + b) / 2 - middle, 0);
            foreach (var side in (int[])[-1, 1])
            {
                var (face, edge) = (side * front, side * (front - bevel));
                // One slice of the front or back, from the centre to the edge between two corners.
                shaper.Face(new(0, 0, side), new(middle, face), new(insideA, face), new(insideB, face));
                if (bevel > 0)
                    shaper.Face(outwards + Vector3.UnitZ * side * 0.1f, new(a, edge), new(b, edge), new(insideB, face), new(insideA, face));
            }
            // The side wall stops short of front and back by the bevel, which must therefore stay
            // below half the depth.
            shaper.Face(outwards, new(a, bevel - front), new(b, bevel - front), new(b, front - bevel), new(a, front - bevel));
        }

        // Moves a corner towards the centre by the bevel: (1, 1) around 0 with bevel 0.1 becomes
        // about (0.93, 0.93). The lower limit avoids a division by 0 for a corner at the centre.
        Vector2 Inner(Vector2 point) => middle + (point - middle) * (1 - bevel / MathF.Max(Vector2.Distance(point, middle), 1e-4f));
    }
}
