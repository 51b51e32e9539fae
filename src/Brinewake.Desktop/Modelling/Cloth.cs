namespace Brinewake.Desktop.Modelling;

/// <summary>Sails and flags: thin surfaces that are visible from both sides.</summary>
static class Cloth
{
    const int Across = 12, Down = 9;
    const float GlowThrough = 0.16f;

    /// <summary>A square sail that hangs from the origin and bulges forwards.</summary>
    public readonly record struct Sail(float Top, float Foot, float Height, float Belly, Sailcloth Cloth)
    {
        /// <summary>A point of the sail: across from -1 to 1, down from 0 to 1.</summary>
        public Vector3 At(float across, float down)
        {
            var width = (Top + (Foot - Top) * down) * (1 - 0.07f * MathF.Sin(down * MathF.PI));
            var cutOut = down * down * Height * Cloth.FootAt(across);
            var belly = Belly * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(down, 0.8f) * 0.86f), 0.8f) * (1 - across * across * 0.75f);
            return new(across * width / 2, cutOut - Height * down, belly);
        }
    }

    public static void Hang(this Shaper shaper, Sail sail, Func<int, float, Colour> colour)
    {
        if (shaper.Bare) return;
        var points = new Vector3[Down + 1, Across + 1];
        for (var row = 0; row <= Down; row++)
            for (var column = 0; column <= Across; column++) points[row, column] = sail.At(column * 2f / Across - 1, row / (float)Down);
        shaper.Finish = shaper.Finish with { Glow = GlowThrough, Gloss = 0 };
        shaper.Sheet(points, bothSides: true, colour: (row, column) => colour(column, row / (float)Down));
    }

    /// <summary>
    /// Paints an outline on both sides of a sail, following its shape. All of it must be visible from its centre. Figures with a higher layer
    /// cover the others.
    /// </summary>
    public static void Paint(this Shaper shaper, Sail sail, ReadOnlySpan<Vector2> outline, float size, int layer)
    {
        const int Rings = 4;
        const float LongestEdge = 0.4f;
        if (shaper.Bare) return;
        var middle = Vector2.Zero;
        foreach (var point in outline) middle += point / outline.Length;
        for (var i = 0; i < outline.Length; i++)
        {
            Vector2 from = outline[i], edge = outline[(i + 1) % outline.Length] - from;
            var parts = Math.Max(1, (int)MathF.Ceiling(edge.Length() / LongestEdge));
            for (var part = 0; part < parts; part++)
                for (var ring = 0; ring < Rings; ring++)
                    foreach (var off in (float[])[0.03f + layer * 0.012f, -0.03f - layer * 0.012f])
                    {
                        Vector2 start = from + edge * part / parts, end = from + edge * (part + 1) / parts;
                        Vector3 a = At(start, ring, off), b = At(end, ring, off), c = At(end, ring + 1, off), d = At(start, ring + 1, off);
                        // Outlines run either way round.
                        shaper.Face(new(0, 0, off), a, b, c);
                        shaper.Face(new(0, 0, off), a, c, d);
                    }
        }

        Vector3 At(Vector2 point, int ring, float off)
        {
            var place = Vector2.Lerp(middle, point, ring / (float)Rings) * size;
            return sail.At(place.X / ((sail.Top + sail.Foot) / 4), 0.5f - place.Y / sail.Height) + new Vector3(0, 0, off);
        }
    }

    /// <summary>Three stripes that fly away from the staff, or hang down beside it without wind.</summary>
    public static void Flag(this Shaper shaper, Vector3 at, float width, float height, Vector3 towards, Colour side, Colour middle)
    {
        const int Waves = 12, Stripes = 3;
        if (shaper.Bare) return;
        towards = Vector3.Normalize(towards);
        var across = Vector3.Cross(towards, Vector3.UnitY);
        var along = Vector3.Lerp(towards * 0.25f - Vector3.UnitY * 0.9f, towards, shaper.Wind) * width;
        var points = new Vector3[Stripes + 1, Waves + 1];
        for (var row = 0; row <= Stripes; row++)
            for (var column = 0; column <= Waves; column++)
            {
                var out_ = column / (float)Waves;
                var wave = MathF.Sin(out_ * 7 + row * 0.3f) * 0.12f * out_ * width;
                points[row, column] = at + along * out_ + across * wave - Vector3.UnitY * (height * row / Stripes + 0.18f * out_ * out_ * width);
            }
        shaper.Finish = shaper.Finish with { Glow = 0.12f, Gloss = 0 };
        shaper.Sheet(points, bothSides: true, colour: (row, _) => row == 1 ? middle : side);
    }
}
