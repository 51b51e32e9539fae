namespace Brinewake.Desktop.Modelling;

/// <summary>Sails and flags: thin surfaces that are visible from both sides.</summary>
static class Cloth
{
    const int Across = 12, Down = 9;
    const float GlowThrough = 0.16f;

    /// <summary>A square sail that hangs from the origin and bulges forwards.</summary>
    public readonly record struct Sail(float Top, float Foot, float Height, float Belly)
    {
        /// <summary>A point of the sail: across from -1 to 1, down from 0 to 1.</summary>
        public Vector3 At(float across, float down)
        {
            var width = (Top + (Foot - Top) * down) * (1 - 0.07f * MathF.Sin(down * MathF.PI));
            var roundFoot = down * down * 0.12f * Height * (1 - across * across);
            var belly = Belly * MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(down, 0.8f) * 0.86f), 0.8f) * (1 - across * across * 0.75f);
            return new(across * width / 2, roundFoot - Height * down, belly);
        }
    }

    public static void Hang(this Shaper shaper, Sail sail, Func<int, int, Colour> colour)
    {
        if (shaper.Bare) return;
        var points = new Vector3[Down + 1, Across + 1];
        for (var row = 0; row <= Down; row++)
            for (var column = 0; column <= Across; column++) points[row, column] = sail.At(column * 2f / Across - 1, row / (float)Down);
        shaper.Finish = shaper.Finish with { Glow = GlowThrough, Gloss = 0 };
        shaper.Sheet(points, bothSides: true, colour: colour);
    }

    /// <summary>A compass rose on both sides that follows the shape of the sail.</summary>
    public static void Emblem(this Shaper shaper, Sail sail, float size)
    {
        const int Corners = 16, Rings = 4;
        if (shaper.Bare) return;
        for (var i = 0; i < Corners; i++)
            for (var ring = 0; ring < Rings; ring++)
                foreach (var off in (float[])[0.03f, -0.03f])
                {
                    Vector3 a = At(i, ring, off), b = At(i + 1, ring, off), c = At(i + 1, ring + 1, off), d = At(i, ring + 1, off);
                    if (off > 0) shaper.Quad(a, b, c, d);
                    else shaper.Quad(a, d, c, b);
                }

        Vector3 At(int corner, int ring, float off)
        {
            var reach = size * (corner % 2 == 1 ? 0.42f : corner % 4 == 0 ? 1.08f : 0.74f) * ring / Rings;
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
            return sail.At(sin * reach / ((sail.Top + sail.Foot) / 4), 0.5f - cos * reach / sail.Height) + new Vector3(0, 0, off);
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
