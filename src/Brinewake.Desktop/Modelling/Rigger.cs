/*
 * Builds rigging into the shared shaper: a whole mast with sails, flag and shrouds, a single sail,
 * or a jib. Mast computes the heights, Sails steps down from the top and sets the origin for each
 * Sail, and SailOf derives every sail's size from the ship's Sailcloth, so that yard and cloth
 * agree. Position and colour travel through shaper.Place and shaper.Finish. Mast and Sails put
 * Place back, whereas Finish keeps the last colour. The hull must be set before Mast, because the
 * shrouds start at its sides.
 */
namespace Brinewake.Desktop.Modelling;

/// <summary>Adds masts with yards, sails and ropes to a hull.</summary>
sealed class Rigger(Shaper shaper, Palette palette)
{
    const float SailGap = 0.22f;

    Hull Hull => shaper.Hull ?? throw new InvalidDataException("A mast needs a hull before it.");

    void Paint(string colour, float gloss = 0.1f, float glow = 0) => shaper.Finish = new(palette[colour], glow, gloss);

    public void Mast(float at, float foot, float height, float scale, int sails, bool spars)
    {
        var place = shaper.Place;
        // Each move starts from the place the mast began with, so the moves below do not add up.
        void Move(float x, float y, float z) => shaper.Place = Matrix4x4.CreateTranslation(x, y, z) * place;

        Paint("oakLight");
        Move(0, foot - 0.2f, at);
        shaper.Cylinder(0.17f * scale, 0.07f, height);
        Paint("oakDark");
        // Parts of the height: with foot 1 and height 10 the bands sit at 1.2, 4.2 and 7.2.
        foreach (var band in (float[])[0.02f, 0.32f, 0.62f])
        {
            Move(0, foot + height * band, at);
            shaper.Cylinder(0.19f * scale, 0.19f * scale, 0.1f);
        }
        if (sails > 0) Sails(place, at, foot + height - 0.7f, scale, sails, spars);
        Move(0, foot + height - 0.62f, at);
        Paint("oak");
        // The outline climbs the outside to 0.32, crosses the rim and returns to a floor at 0.08,
        // which leaves a basket open at the top. The repeated points keep the rim sharp.
        shaper.Lathe([new(0.12f, 0), new(0.3f, 0.05f), new(0.36f, 0.32f), new(0.36f, 0.32f), new(0.31f, 0.32f), new(0.31f, 0.32f),
            new(0.27f, 0.08f), new(0, 0.08f)], 10);
        Paint("gold");
        Move(0, foot + height - 0.22f, at);
        shaper.Ball(new(0.1f), 8, 6);
        // The coordinates for the flag and the shrouds already contain "at", so the last move must
        // be undone first.
        shaper.Place = place;
        shaper.Flag(new(0, foot + height - 0.25f, at), shaper.Sailcloth.Pennant, 0.38f, new(0.7f, 0, 0.7f), palette["team"], palette["cream"]);
        Shrouds(at, foot, height);
    }

    void Sails(Matrix4x4 place, float at, float top, float scale, int sails, bool spars)
    {
        var hangs = top;
        // From the top down, as each sail hangs below the foot of the one above. Heights needs an
        // entry for each sail, and Widths one more.
        for (var i = sails - 1; i >= 0; i--)
        {
            var sail = SailOf(i, scale);
            shaper.Place = place;
            Paint("oak");
            var reach = sail.Top / 2 + 0.22f;
            if (spars)
                shaper.Beam([new(-reach, hangs, at + 0.22f), new(0, hangs, at + 0.22f), new(reach, hangs, at + 0.22f)], 0.11f,
                    0.11f, 7, smooth: true);
            shaper.Place = Matrix4x4.CreateTranslation(0, hangs - 0.04f, at + 0.24f) * place;
            // The emblem goes on the second sail from below, or on the only one: 3 sails give
            // index 1, 1 sail gives 0.
            Sail(i, scale, emblem: i == Math.Min(1, sails - 1));
            hangs -= sail.Height + SailGap;
        }
        shaper.Place = place;
    }

    Cloth.Sail SailOf(int number, float scale)
    {
        var cloth = shaper.Sailcloth;
        // Neighbouring sails share an entry of Widths, as the upper edge of one and the lower edge
        // of the next. With the default cut and scale 1 the lowest sail measures 3.05 above, 3.5
        // below and 2 in height.
        return new(cloth.Widths[number + 1] * scale + 0.25f, cloth.Widths[number] * scale + 0.1f, cloth.Heights[number] * scale,
            0.62f * scale * shaper.Wind, cloth);
    }

    /// <summary>One sail of a mast, counted from below. The origin is the middle of its yard.</summary>
    public void Sail(int number, float scale, bool emblem)
    {
        const float Hem = 0.7f, Line = 0.65f;
        var sail = SailOf(number, scale);
        // The lowest sail is cloth down to 0.65, then has a cream line to 0.7 and the side's
        // colour below it.
        shaper.Hang(sail, (column, down) => number > 0 || down < Line ? palette.Dyed(sail.Cloth.ColourAt(column, down))
            : palette[down < Hem ? "cream" : "team"]);
        if (!emblem) return;
        var figures = sail.Cloth.Emblem;
        foreach (var (layer, figure) in figures.Index())
        {
            // On dyed sails the emblem's main colour gives way to that of the side.
            var isMain = figure.Colour == figures[0].Colour;
            shaper.Finish = shaper.Finish with { Colour = isMain && palette.Dyes ? palette["team"] : palette.Dyed(figure.Colour) };
            shaper.Paint(sail, figure.Outline, MathF.Min(sail.Height, sail.Top) * 0.42f, layer);
        }
    }

    void Shrouds(float at, float foot, float height)
    {
        Paint("rope", gloss: 0);
        var rail = Hull.Outline(2.2f);
        foreach (var side in (int[])[-1, 1])
            for (var i = 0; i < 3; i++)
            {
                // The three ropes of a side start 1.05, 0.6 and 0.15 aft of the mast and meet at
                // 66% of its height.
                var z = at - 1.05f + i * 0.45f;
                var start = new Vector3(side * (Hull.HalfWidth(rail, z) - 0.02f), MathF.Max(1.75f, foot + 0.45f), z);
                shaper.Beam([start, new(side * 0.08f, foot + height * 0.66f, at)], 0.035f, 0.035f, ends: false);
            }
    }

    /// <summary>The triangular sail between the foremast and the bowsprit.</summary>
    public void Jib(Vector3 tip, Vector3 top, Vector3 corner)
    {
        const int Rows = 7, Columns = 9;
        if (shaper.Bare) return;
        var points = new Vector3[Rows, Columns];
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                float down = row / (Rows - 1f), across = column / (Columns - 1f);
                // Row 0 repeats the point "top", and the last row runs from tip to corner. Sheet
                // drops the triangles that have no area there.
                points[row, column] = Vector3.Lerp(top, Vector3.Lerp(tip, corner, across), down);
                // The bulge vanishes at the top and along both side edges, so the three given
                // corners stay in place. With wind 1 the middle column moves by about 0.27 halfway
                // down.
                points[row, column].X -= 0.55f * shaper.Wind * MathF.Sin(across * MathF.PI) * MathF.Sin(MathF.Min(1, down * 1.1f) * 2.7f) * down;
            }
        Paint("canvas", gloss: 0, glow: 0.16f);
        var cloth = shaper.Sailcloth;
        // Seven rows of points make six strips, so row 5 is the lowest one.
        shaper.Sheet(points, bothSides: true,
            colour: (row, _) => row == 5 ? palette["team"] : palette.Dyed(cloth.ColourAt(0, row / (Rows - 1f))));
        Paint("rope", gloss: 0);
        shaper.Beam([tip, top], 0.03f, 0.03f, ends: false);
    }
}
