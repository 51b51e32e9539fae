/*
 * Builds an island from nested strips of land between the sea floor and the hilltop, then scatters
 * rocks along the shore. Island draws two phases from a seeded Random, Outline uses them to bend
 * all rings alike, and Rock takes its draws from the same generator afterwards. The number and
 * order of draws therefore decide what a seed looks like.
 */
namespace Brinewake.Desktop.Modelling;

/// <summary>Islands whose outline depends on a seed.</summary>
static class Landscape
{
    const int Sides = 40, Rocks = 5;
    static readonly Finish ground = new(Colour.White, Gloss: 0.02f);

    /// <summary>From the sea floor to the top: share of the radius, height without hills, share of the hills' height, colour.</summary>
    static readonly (float Reach, float Height, float Hill, string Colour)[] rings =
    [
        (1.18f, -0.5f, 0, "sand"), (1, 0.12f, 0, "sand"), (0.84f, 0.3f, 0, "sand"), (0.8f, 0.42f, 0, "grass"),
        (0.5f, 0.62f, 0.3f, "grass"), (0.2f, 0.7f, 1, "grassDark"), (0, 0.72f, 1, "grassDark"),
    ];

    public static void Island(this Shaper shaper, Palette palette, int seed, Vector2 radius, float hills)
    {
        var random = new Random(seed);
        float first = random.NextSingle() * 6, second = random.NextSingle() * 6;
        shaper.Finish = ground;
        for (var ring = 0; ring + 1 < rings.Length; ring++)
        {
            var points = new Vector3[2, Sides + 1];
            for (var side = 0; side <= Sides; side++)
            {
                var uneven = ring > 2 ? 1 + 0.06f * MathF.Sin(side * 2.4f) : 1;
                points[0, side] = Outline(side, ring, 1);
                points[1, side] = Outline(side, ring + 1, uneven);
            }
            var colour = rings[ring + 1].Colour;
            // A strip takes the colour of its inner ring, so grass starts between the rings at
            // 0.84 and 0.8. Sides share a shade in pairs: side 4 of strip 1 gives 2 * 7 + 1 = 15,
            // remainder 0, shade 0.96.
            shaper.Sheet(points, smooth: ring < 3, closed: true,
                colour: (_, side) => palette.Shaded(colour, 0.96f + 0.035f * ((side / 2 * 7 + ring) % 3)));
        }
        // Rock replaces the shaper's place, so each one starts from this copy instead of the
        // previous rock's place.
        var place = shaper.Place;
        for (var i = 0; i < Rocks; i++) Rock();
        shaper.Place = place;

        Vector3 Outline(int side, int ring, float uneven)
        {
            // The remainder brings side 40 back to angle 0, where the ring began. Side 10 is a
            // quarter turn and lies towards +X.
            var turn = -side % Sides * MathF.Tau / Sides;
            var reach =
                rings[ring].Reach * (1 + 0.13f * MathF.Sin(2 * turn + first) + 0.08f * MathF.Sin(3 * turn + second) + 0.04f * MathF.Sin(7 * turn));
            return new(-MathF.Sin(turn) * radius.X * reach, (rings[ring].Height + rings[ring].Hill * hills) * uneven,
                MathF.Cos(turn) * radius.Y * reach);
        }

        void Rock()
        {
            float turn = random.NextSingle() * MathF.Tau, away = 0.95f + random.NextSingle() * 0.2f, size = 0.18f + 0.25f * random.NextSingle();
            shaper.Place = Matrix4x4.CreateScale(1, 0.8f, 1)
                * Matrix4x4.CreateTranslation(-MathF.Sin(turn) * radius.X * away, -0.05f, MathF.Cos(turn) * radius.Y * away) * place;
            shaper.Finish = ground with { Colour = palette.Shaded("stone", 0.9f + 0.2f * random.NextSingle()) };
            shaper.Ball(new(size, size, size * 1.2f), 7, 5, smooth: false);
        }
    }
}
