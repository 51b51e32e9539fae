/*
 * Turns the hull's curves into the visible ship: planking, wales, gun ports, stern, decks and the
 * gratings on them. Every shape asks Hull for points, with 0 along at the stern and 1 at the bow,
 * so shaper.Hull must be set before any of the public methods runs. Parts of the side are
 * described once for positive x and built twice by Mirrored, while the stern, the stem and the
 * decks span the middle and are built once. Paint sets the finish that following shapes use, and
 * At and Mirrored change shaper.Place only while their action runs. Random shades come from fixed
 * seeds or a hash, so a ship looks the same each time it is built.
 */
namespace Brinewake.Desktop.Modelling;

/// <summary>Builds a ship around the shape of its hull: planks, rails, gun ports, stern and decks.</summary>
sealed class Shipwright(Shaper shaper, Palette palette)
{
    const float WallThickness = 0.13f, SlotGap = 0.045f;
    /// <summary>
    /// 34 steps along the hull, or 17 if the shaper is coarse. Each line and sheet along the hull
    /// has one point more than this.
    /// </summary>
    readonly int stations = shaper.Sides(34);
    static readonly int[] sides = [1, -1];

    Hull Hull => shaper.Hull ?? throw new InvalidDataException("A part of a ship needs a hull before it.");

    void Paint(string colour, float shade = 1, float glow = 0, float gloss = 0.1f) => shaper.Finish = new(palette.Shaded(colour, shade), glow, gloss);

    /// <summary>
    /// Runs the action twice, the second time with x negated. The shaper notices the negative
    /// determinant and swaps the corner order, so the faces still point outwards. An action that
    /// uses several colours must set them itself, because the second run starts with the finish
    /// that the first one left.
    /// </summary>
    void Mirrored(Action build)
    {
        var place = shaper.Place;
        foreach (var side in sides)
        {
            shaper.Place = Matrix4x4.CreateScale(side, 1, 1) * place;
            build();
        }
        shaper.Place = place;
    }

    /// <summary>
    /// The new matrix is applied before the current place, so calls can be nested: a gun barrel is
    /// turned within its port, which is turned within the mirrored side.
    /// </summary>
    void At(Matrix4x4 at, Action build)
    {
        var place = shaper.Place;
        shaper.Place = at * place;
        build();
        shaper.Place = place;
    }

    void Block(Vector3 at, Vector3 size, string colour, float bevel = 0.02f, float shade = 1)
    {
        // The position is the centre of the block. Its bottom stays open, so it should stand on
        // something or be seen only from above.
        Paint(colour, shade, gloss: 0.06f);
        At(Matrix4x4.CreateTranslation(at), () => shaper.Box(size, bevel, underside: false));
    }

    /// <summary>Adds the planks in the given colours from keel to rail, the inner wall, the rail and the wales.</summary>
    public void Planks(string[] strakes)
    {
        Mirrored(() =>
        {
            // A strake lies between two neighbouring entries of Hull.Profile, so the profile needs
            // at least one entry more than there are strakes.
            for (var strake = 0; strake < strakes.Length; strake++) Strake(strake, strakes[strake]);
            InnerWall();
            Paint("honey");
            shaper.Beam(Line(1, -0.05f, 0.03f), 0.24f, 0.09f);
            Paint("oakDark");
            shaper.Beam(Line(0.6f, 0.02f), 0.09f, 0.1f);
            Paint("gold", gloss: 0.5f);
            shaper.Beam(Line(0.86f, 0.015f), 0.05f, 0.05f);
        });
        // The stem lies on the centre line; inside Mirrored it would be built twice in the same
        // place.
        Stem();
    }

    void Strake(int strake, string colour)
    {
        var points = new Vector3[2, stations + 1];
        for (var i = 0; i <= stations; i++)
            for (var edge = 0; edge < 2; edge++)
                // From bow to stern, which is left to right when looking at the starboard side.
                points[edge, i] = Hull.Point(1 - i / (float)stations, Hull.Profile[strake + edge].Y);
        Paint(colour);
        // Five columns in a row share a shade between 0.95 and 1.04, which looks like separate
        // planks. The factor 77 keeps the numbers of different strakes apart as long as there are
        // fewer than 77 planks in a row.
        shaper.Sheet(points, colour: (_, i) => palette.Shaded(colour, 0.95f + 0.09f * Noise(strake * 77 + i / 5)));
    }

    /// <summary>A value from 0 to 1 that is always the same for a number.</summary>
    static float Noise(int number)
    {
        // The products wrap around at 32 bits, which is what mixes the number. The result has
        // steps of 0.001 and ends at 0.999.
        var mixed = (uint)number * 2654435761;
        mixed = (mixed ^ mixed >> 15) * 2246822519;
        return (mixed ^ mixed >> 13) % 1000 / 1000f;
    }

    void InnerWall()
    {
        // The columns run from stern to bow, opposite to those of the strakes, so this sheet faces
        // the deck instead of the sea.
        var points = new Vector3[2, stations + 1];
        for (var i = 0; i <= stations; i++)
        {
            var along = i / (float)stations;
            points[1, i] = Inwards(Hull.Point(along, 1));
            // Where the hull has no point at deck height, the lower edge falls onto the rail. The
            // wall then has no height, and Sheet leaves it out.
            points[0, i] = Inwards(Hull.PointAt(along, Hull.DeckHeight - 0.02f) ?? Hull.Point(along, 1));
        }
        Paint("oakLight");
        shaper.Sheet(points, smooth: false, colour: (_, i) => palette.Shaded("oakLight", 0.92f + 0.06f * (i % 2)));

        // Near the bow the hull is narrower than the wall is thick; stopping at 0 keeps the wall
        // from crossing to the other side.
        static Vector3 Inwards(Vector3 point) => point with { X = MathF.Max(0, point.X - WallThickness) };
    }

    /// <summary>
    /// Points from stern to bow at one height of the profile. The shift goes along x only, not
    /// along the hull's normal, and a negative value moves the line inboard.
    /// </summary>
    Vector3[] Line(float up, float outwards, float higher = 0)
    {
        var line = new Vector3[stations + 1];
        for (var i = 0; i <= stations; i++) line[i] = Hull.Point(i / (float)stations, up) + new Vector3(outwards, higher, 0);
        return line;
    }

    void Stem()
    {
        Paint("oakDark");
        var line = new Vector3[11];
        for (var i = 0; i < line.Length; i++) line[i] = Hull.Point(1, i / 10f) with { X = 0 } + new Vector3(0, 0.02f, 0.04f);
        // With z as the upward direction, 0.2 is measured across the ship and 0.34 fore and aft.
        // Beam's own choice could change between y and z along a steep curve and twist the stem.
        shaper.Beam(line, 0.2f, 0.34f, upwards: Vector3.UnitZ);
    }

    /// <summary>An additional row of planks along the hull, in the current finish.</summary>
    public void Wale(float up, Vector2 size) => Mirrored(() => shaper.Beam(Line(up, 0.02f), size.X, size.Y));

    public void Ports(int count, float up, string metal)
    {
        const float First = 0.335f;
        // The ports share a fixed stretch of the hull: 5 of them sit at 0.335, 0.423 and so on up
        // to 0.687. Math.Max avoids a division by 0 for a single port, which sits at 0.335.
        var gap = 0.352f / Math.Max(1, count - 1);
        Mirrored(() =>
        {
            for (var i = 0; i < count; i++)
            {
                // A second point slightly nearer the bow gives the direction of the hull. The
                // rotation lays the port's z axis along it, so that x points out of the side.
                var (here, next) = (Hull.Point(First + i * gap, up), Hull.Point(First + i * gap + 0.01f, up));
                At(Matrix4x4.CreateRotationY(MathF.Atan2(next.X - here.X, next.Z - here.Z)) * Matrix4x4.CreateTranslation(here), () =>
                {
                    Paint("gold");
                    shaper.Box(new(0.1f, 0.46f, 0.5f));
                    Paint("tar");
                    // Smaller but thicker than the gold box, so it stands out by 0.02 and leaves a
                    // gold frame around it.
                    shaper.Box(new(0.14f, 0.34f, 0.38f), 0.01f);
                    Paint(metal, gloss: 0.8f);
                    // A cylinder grows along y; the quarter turn points it outwards along x, with
                    // the wider end at the muzzle.
                    At(Matrix4x4.CreateRotationZ(-MathF.PI / 2), () => shaper.Cylinder(0.085f, 0.1f, 0.26f));
                });
            }
        });
    }

    // ---- the stern

    public void Transom(string[] strakes)
    {
        for (var strake = 0; strake < strakes.Length; strake++)
        {
            var (low, high) = (Hull.Point(0, Hull.Profile[strake].Y), Hull.Point(0, Hull.Profile[strake + 1].Y));
            shaper.Finish = new(palette[strakes[strake]]);
            // Each strake continues across the stern as one flat face between its two edges,
            // mirrored at x = 0.
            shaper.Face(-Vector3.UnitZ, low, low with { X = -low.X }, high with { X = -high.X }, high);
        }
        // One window for each 0.3 of half the stern's width, rounded down, but at least two. A
        // half width of 1 gives 3 windows, centred at -0.54, 0 and 0.54.
        var windows = Math.Max(2, (int)(Hull.Point(0, 0.6f).X / 0.3f));
        var width = windows * 0.54f;
        OnStern(new(0, 1.2f), new(width + 0.2f, 0.1f, 0.24f), "gold");
        OnStern(new(0, 2.18f), new(width + 0.15f, 0.1f, 0.24f), "gold");
        OnStern(new(0, 2.98f), new(width + 0.3f, 0.14f, 0.26f), "honey");
        for (var i = 0; i < windows; i++) SternWindow((i - (windows - 1) / 2f) * 0.54f);
        // An eighth of a turn makes the squares stand on a corner. The smaller one is thicker, so
        // it shows in front of the larger.
        OnStern(new(0, 2.58f), new(0.44f, 0.44f, 0.14f), "gold", roll: MathF.PI / 4);
        OnStern(new(0, 2.58f), new(0.28f, 0.28f, 0.2f), "cream", roll: MathF.PI / 4);
        foreach (var side in sides) OnStern(new(side * 0.85f, 2.58f), new(0.62f, 0.12f, 0.14f), "gold");
        Block(new(0, 0.1f, Hull.Stern - 0.15f), new(0.14f, 1.7f, 0.6f), "oakDark", 0.03f);
    }

    void SternWindow(float x)
    {
        // Each layer is thicker than the one behind it, 0.12, 0.17 and 0.2, since all are centred
        // on the surface of the stern and equal fronts would flicker.
        OnStern(new(x, 1.69f), new(0.46f, 0.74f, 0.12f), "cream");
        OnStern(new(x, 1.69f), new(0.34f, 0.62f, 0.17f), "glow", glow: 0.85f);
        OnStern(new(x, 1.72f), new(0.035f, 0.62f, 0.2f), "oakDark");
        OnStern(new(x, 1.72f), new(0.34f, 0.035f, 0.2f), "oakDark");
    }

    /// <summary>A block on the sloping surface of the stern.</summary>
    void OnStern(Vector2 at, Vector3 size, string colour, float glow = 0, float roll = 0)
    {
        Paint(colour, glow: glow, gloss: 0.2f);
        var tilt = MathF.Atan2(SternAt(1) - SternAt(2.5f), 1.5f);
        // The rotations come before the translation, so the block turns around its own centre.
        // That centre lies on the stern's surface, and half of the thickness is hidden in the
        // hull.
        At(Matrix4x4.CreateRotationZ(roll) * Matrix4x4.CreateRotationX(tilt) * Matrix4x4.CreateTranslation(at.X, at.Y, SternAt(at.Y)),
            () => shaper.Box(size));
    }

    /// <summary>
    /// Heights at which the hull has no point use the plain stern position.
    /// </summary>
    float SternAt(float height) => Hull.PointAt(0, height)?.Z ?? Hull.Stern;

    // ---- decks

    public void Decks()
    {
        // The three decks draw from one generator, so changing the order of the calls or the
        // number of boards in one deck changes the pattern of the decks after it.
        var random = new Random(4);
        float quarter = Hull.QuarterStart, fore = Hull.ForeStart;
        Boards(Hull.DeckHeight, quarter, fore + 0.05f, 0.26f, "oakLight", random);
        Boards(Hull.QuarterHeight, Hull.Stern - 0.45f, quarter, 0.24f, "plank", random);
        Boards(Hull.ForeHeight, fore, Hull.Bow + 0.75f, 0.24f, "plank", random);
        // The wall stands just under the end of the higher deck: its centre is 0.06 inside and it
        // is 0.12 thick, so its front is flush with the deck's edge.
        Step(quarter - 0.06f, quarter - 0.04f, Hull.QuarterHeight);
        Step(fore + 0.06f, fore + 0.04f, Hull.ForeHeight);
    }

    /// <summary>The wall between two decks, with its edge.</summary>
    void Step(float wall, float edge, float height)
    {
        var width = 2 * (Hull.HalfWidth(Hull.Outline(height), wall) - 0.1f);
        Block(new(0, (Hull.DeckHeight + height) / 2, wall), new(width, height - Hull.DeckHeight, 0.12f), "oak");
        Block(new(0, height + 0.01f, edge), new(width, 0.07f, 0.2f), "honey");
    }

    void Boards(float height, float from, float to, float width, string colour, Random random)
    {
        const float Inset = 0.1f, Seam = 0.012f, Joint = 0.02f;
        var outline = Hull.Outline(height);
        // Boards on each side of the middle, enough for the width at the rail amidships. A half
        // width of 1.5 with boards of 0.26 gives 7 a side; what lies outside the hull is cut off
        // later.
        var count = (int)MathF.Ceiling((Hull.Point(0.5f, 1).X + 0.1f) / width);
        Paint(colour, gloss: 0.06f);
        for (var board = -count; board < count; board++)
        {
            float left = board * width + Seam, right = (board + 1) * width - Seam;
            for (var at = from; at < to - 0.001f;)
            {
                // The first piece of a board is 0.2 to 1.2 long and later ones 1.6 to 2.6, so the
                // joints of neighbouring boards do not line up.
                var end = MathF.Min(to, at + (at == from ? 0.2f : 1.6f) + random.NextSingle());
                Board(left, right, at, end, palette.Shaded(colour, 0.91f + 0.14f * random.NextSingle()));
                at = end + Joint;
            }
        }
        // A dark floor slightly below the boards shows through the seams and joints. The limits of
        // 9 are only meant to be cut down to the hull.
        for (var at = from; at < to - 0.01f; at += 0.3f) Strip(-9, 9, at, MathF.Min(at + 0.3f, to), 0.03f, height - 0.02f, palette["oakDark"]);

        void Board(float left, float right, float at, float end, Colour paint)
        {
            // Boards only need to follow the curve where the hull gets narrower.
            var widest = MathF.Max(MathF.Abs(left), MathF.Abs(right));
            // A piece that fits at both ends becomes a single quad; others are cut into lengths of
            // 0.3 that follow the outline.
            var inside = widest < Hull.HalfWidth(outline, at) - Inset && widest < Hull.HalfWidth(outline, end) - Inset;
            for (var next = at; at < end - 0.001f; at = next)
            {
                next = inside ? end : MathF.Min(at + 0.3f, end);
                Strip(left, right, at, next, Inset, height, paint);
            }
        }

        void Strip(float left, float right, float at, float end, float inset, float y, Colour paint)
        {
            float a = Hull.HalfWidth(outline, at) - inset, b = Hull.HalfWidth(outline, end - 0.001f) - inset;
            // No deck fits where the hull is narrower than the inset. Math.Clamp would also throw
            // for a negative limit.
            if (a <= 0 || b <= 0) return;
            float leftA = Math.Clamp(left, -a, a), rightA = Math.Clamp(right, -a, a), leftB = Math.Clamp(left, -b, b),
                rightB = Math.Clamp(right, -b, b);
            // A board fully outside has both edges clamped to the same x and is dropped. At a
            // limit of 0.9 a board from 0.792 to 1.028 ends at 0.9.
            if (rightA - leftA > 0.01f || rightB - leftB > 0.01f)
                shaper.Quad(new(leftA, y, at), new(leftB, y, end), new(rightB, y, end), new(rightA, y, at), paint);
        }
    }

    /// <summary>A raised grating of four boards for each cell. Two shades make the grid visible without lines.</summary>
    public void Cells(string deck)
    {
        var random = new Random(4);
        var rows = deck.Split('|');
        for (var row = 0; row < rows.Length; row++)
        {
            // The column also advances over empty cells, so the cells after a gap keep their
            // position. Any kind other than "e" gets a grating.
            var column = 0;
            foreach (var (kind, count) in Runs(rows[row]))
                for (var i = 0; i < count; i++, column++)
                    if (kind != 'e') Grating(Hull.CellAt(column, row), (row + column) % 2 == 0, random);
        }
    }

    /// <summary>"e1s5u2,1" means one empty cell, five cells, and one cell that the second upgrade unlocks.</summary>
    static IEnumerable<(char Kind, int Count)> Runs(string row)
    {
        for (var i = 0; i < row.Length;)
        {
            // A run reaches to the next letter. A letter without a number after it makes int.Parse
            // throw.
            var end = i + 1;
            while (end < row.Length && !char.IsAsciiLetter(row[end])) end++;
            // With a comma only the number after it counts cells: "u2,1" yields one cell, not two.
            yield return (row[i], int.Parse(row.AsSpan(i + 1, end - i - 1) is var numbers && numbers.IndexOf(',') is >= 0 and var comma
                ? numbers[(comma + 1)..] : numbers));
            i = end;
        }
    }

    void Grating(Vector3 at, bool light, Random random)
    {
        Block(at with { Y = at.Y - 0.005f }, new(Hull.Cell - SlotGap, 0.05f, Hull.Cell - SlotGap), "oak", 0.012f);
        // The boards are centred at -0.378, -0.126, 0.126 and 0.378, which leaves gaps of 0.012.
        // Their tops lie 0.023 above the base, whose darker oak shows between them.
        for (var i = 0; i < 4; i++)
            Block(at + new Vector3((i - 1.5f) * 0.252f, 0.018f, 0), new(0.24f, 0.05f, Hull.Cell - 0.13f), light ? "plankLight" : "plank", 0.012f,
                0.97f + 0.06f * random.NextSingle());
    }
}
