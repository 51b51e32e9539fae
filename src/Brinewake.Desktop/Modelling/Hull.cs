namespace Brinewake.Desktop.Modelling;

/// <summary>The shape of a ship's hull, interpolated between given cross-sections and stretched to fit the cells of its deck.</summary>
sealed class Hull
{
    public const float Cell = 1.13f, DeckHeight = 1.35f, QuarterHeight = 2, ForeHeight = 1.8f;
    const float DrawnCells = 7, DrawnRows = 3, DrawnGrid = DrawnCells * Cell / 2, Waterway = 0.505f;
    const int OutlineSteps = 90;

    /// <summary>From stern to bow: position along the ship, half width, height of keel and rail, rake.</summary>
    readonly float[][] sections;
    /// <summary>Half width and height of the cross-section's outline, both from 0 to 1.</summary>
    readonly Vector2[] profile;
    readonly float ends;

    public Hull(float[][] sections, Vector2[] profile, int columns, int rows, float ends)
    {
        (this.profile, this.ends, Columns, Rows) = (profile, ends, columns, rows);
        var width = (rows * Cell / 2 + Waterway) / (DrawnRows * Cell / 2 + Waterway);
        this.sections = [.. sections.Select(s => (float[])[Along(s[0]), s[1] * width, s[2], s[3], s[4] * ends])];
    }

    public int Columns { get; }
    public int Rows { get; }
    public IReadOnlyList<Vector2> Profile => profile;
    /// <summary>The positions where the raised decks begin.</summary>
    public float QuarterStart => Along(-4.05f);
    public float ForeStart => Along(4);
    public float Stern => sections[0][0];
    public float Bow => sections[^1][0];

    /// <summary>
    /// Converts a position on the original drawing to this hull. The middle is stretched with the cells, while the ends keep their shape.
    /// </summary>
    public float Along(float drawn)
    {
        var grid = Columns * Cell / 2;
        return MathF.Abs(drawn) <= DrawnGrid ? drawn * grid / DrawnGrid : MathF.Sign(drawn) * (grid + (MathF.Abs(drawn) - DrawnGrid) * ends);
    }

    public Vector3 CellAt(int column, int row) => new((row - (Rows - 1) / 2f) * Cell, DeckHeight, (column - (Columns - 1) / 2f) * Cell);

    /// <summary>A point on the starboard side: along from stern to bow and up from keel to rail, both from 0 to 1.</summary>
    public Vector3 Point(float along, float up)
    {
        var (place, width, keel, rail, rake) = Section(Math.Clamp(along, 0, 1));
        var i = 0;
        while (i < profile.Length - 2 && profile[i + 1].Y < up) i++;
        var part = Math.Clamp((up - profile[i].Y) / (profile[i + 1].Y - profile[i].Y), 0, 1);
        return new(MathF.Max(0.03f, width) * float.Lerp(profile[i].X, profile[i + 1].X, part), keel + (rail - keel) * up,
            place + rake * MathF.Pow(up, 1.7f) * MathF.Sign(place));
    }

    /// <summary>The same at a given height above the water, or null if the hull does not reach down to it.</summary>
    public Vector3? PointAt(float along, float height)
    {
        var (_, _, keel, rail, _) = Section(along);
        var up = (height - keel) / (rail - keel);
        return up < 0.01f ? null : Point(along, MathF.Min(1, up));
    }

    (float Place, float Width, float Keel, float Rail, float Rake) Section(float along)
    {
        var t = along * (sections.Length - 1);
        var i = Math.Clamp((int)t, 0, sections.Length - 2);
        t -= i;
        return (Value(0), Value(1), Value(2), Value(3), Value(4));

        // Catmull-Rom interpolation, so that the planks are smooth across the sections.
        float Value(int k)
        {
            var (a, b, c, d) =
                (sections[Math.Max(0, i - 1)][k], sections[i][k], sections[i + 1][k], sections[Math.Min(sections.Length - 1, i + 2)][k]);
            return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }
    }

    /// <summary>The outline at a given height from stern to bow: half width and position along the ship.</summary>
    public Vector2[] Outline(float height)
    {
        var points = new List<Vector2>(OutlineSteps + 1);
        for (var i = 0; i <= OutlineSteps; i++)
            if (PointAt(i / (float)OutlineSteps, height) is { } point) points.Add(new(point.X, point.Z));
        return [.. points];
    }

    public static float HalfWidth(ReadOnlySpan<Vector2> outline, float at)
    {
        if (at <= outline[0].Y) return at < outline[0].Y - 0.01f ? 0 : outline[0].X;
        for (var i = 1; i < outline.Length; i++)
            if (outline[i].Y >= at) return float.Lerp(outline[i - 1].X, outline[i].X, (at - outline[i - 1].Y) / (outline[i].Y - outline[i - 1].Y));
        return 0;
    }
}
