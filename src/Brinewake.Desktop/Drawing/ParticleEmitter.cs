using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>The particles of one kind in an effect. Their positions depend only on number and time, so no state is kept between frames.</summary>
sealed class ParticleEmitter
{
    readonly ParticleKind kind;
    readonly int count;
    readonly bool steady;
    readonly float over, grow, fall, drag, scatter, stretch, fade, spin;
    readonly Vector2 life, size, alpha;
    readonly Vector3 at, spread, way;
    readonly Colour first, last;

    public ParticleEmitter(Part part)
    {
        kind = Enum.Parse<ParticleKind>(part.Text("kind", "puff"), ignoreCase: true);
        (count, over, life, steady) = (part.Count("count", 1), part.Number("over", 0), part.Pair("life", Vector2.One), part.Flag("steady", false));
        (at, spread, way, scatter) = (part.Vector("at"), part.Vector("spread"), part.Vector("way"), part.Number("scatter", 0));
        grow = part.Number("grow", 0);
        (fall, drag, size, stretch) =
            (part.Number("fall", 0), MathF.Max(part.Number("drag", 0), 0.001f), part.Pair("size", new(0.2f)), part.Number("stretch", 1));
        (alpha, fade, spin) = (part.Pair("alpha", Vector2.One), part.Number("fade", 0.6f), part.Number("spin", 0.3f));
        var colours = part.Texts("colours");
        (first, last) = (Colour.FromHex(colours.FirstOrDefault("#FFFFFF")), Colour.FromHex(colours.LastOrDefault("#FFFFFF")));
    }

    public static ParticleEmitter[] Read(string file)
    {
        using var read = JsonFile.Read(file);
        return [.. read.RootElement.EnumerateArray().Select(part => new ParticleEmitter(new(part)))];
    }

    public float LongestLife => life.Y;

    /// <summary>
    /// Adds all particles alive at "age" seconds, if the effect created new ones until "until". Looped effects repeat after "round" seconds.
    /// </summary>
    public void Show(in Scattering into, float age, float until, float round)
    {
        // A steady emitter continues at the same rate; any other stops after its last particle until the loop repeats.
        var (pause, length) = (over / count, steady ? over : MathF.Max(round, over));
        var last = steady || round > 0 ? (int)(MathF.Min(age, until) / length) : 0;
        var first = length > 0 ? Math.Max(0, (int)((age - life.Y) / length) - 1) : 0;
        for (var turn = first; turn <= last; turn++)
            for (var i = 0; i < count; i++)
            {
                var (number, birth) = (turn * count + i, turn * length + i * pause);
                var lives = float.Lerp(life.X, life.Y, Chance(number, 0));
                if (birth <= until && age >= birth && age < birth + lives) Show(into, number, age - birth, (age - birth) / lives);
            }
    }

    void Show(in Scattering into, int i, float seconds, float part)
    {
        // Splashes come out of the water within a few frames, not at once.
        var risen = seconds < grow ? seconds / grow : 1;
        var start = (at + spread * new Vector3(Chance(i, 1) * 2 - 1, Chance(i, 2) * 2 - 1, Chance(i, 3) * 2 - 1)) * risen;
        var speed = way * float.Lerp(0.75f, 1.25f, Chance(i, 4)) + Direction(i) * scatter * Chance(i, 7);
        var moved = start + speed * ((1 - MathF.Exp(-drag * seconds)) / drag);
        var place = Vector3.Transform(moved, into.Place) - Vector3.UnitY * (fall * seconds * seconds / 2);
        var grown = float.Lerp(size.X, size.Y, 1 - (1 - part) * (1 - part)) * float.Lerp(0.75f, 1.2f, Chance(i, 8)) * into.Size * risen;
        var shown = float.Lerp(alpha.X, alpha.Y, part) * (1 - Math.Clamp((part - fade) / (1 - fade + 0.001f), 0, 1));
        if (kind == ParticleKind.Wake) into.Wakes.Add(new(place.X, place.Z, shown, 0));
        else if (kind == ParticleKind.Lamp) into.Lamps.Add(new Lamp(place, grown, Atmosphere.Linear(Mixed(part, 1, into.Tint)) * shown));
        else if (kind == ParticleKind.Ring) into.Rings.Add(new(place.X, place.Z, grown, shown));
        else into.Add(kind, i, place, grown, stretch, TurnOf(into, i, speed) + spin * seconds, Mixed(part, shown, into.Tint));
    }

    /// <summary>Elongated particles point in the direction of flight.</summary>
    float TurnOf(in Scattering into, int i, Vector3 speed)
    {
        if (stretch == 1) return Chance(i, 9) * MathF.Tau;
        var flight = Vector3.TransformNormal(speed, into.Place);
        return MathF.Atan2(Vector3.Dot(flight, into.Eye.Up), Vector3.Dot(flight, into.Eye.Right));
    }

    Colour Mixed(float part, float shown, Colour tint)
    {
        return new(Mix(first.R, last.R, tint.R), Mix(first.G, last.G, tint.G), Mix(first.B, last.B, tint.B),
            (byte)(Math.Clamp(shown, 0, 1) * Mix(first.A, last.A, tint.A)));

        byte Mix(byte from, byte to, byte by) => (byte)(float.Lerp(from, to, part) * by / 255);
    }

    static Vector3 Direction(int i)
    {
        var up = Chance(i, 5) * 2 - 1;
        var (sin, cos) = MathF.SinCos(Chance(i, 6) * MathF.Tau);
        var flat = MathF.Sqrt(1 - up * up);
        return new(flat * sin, up, flat * cos);
    }

    /// <summary>A value from 0 to 1 that is always the same for a particle and a purpose.</summary>
    static float Chance(int i, uint purpose)
    {
        var mixed = (uint)i * 2654435761 ^ purpose * 0x9E3779B9 + 0x7F4A7C15;
        mixed = (mixed ^ mixed >> 16) * 0x85EBCA6B;
        mixed = (mixed ^ mixed >> 13) * 0xC2B2AE35;
        return ((mixed ^ mixed >> 16) & 0xFFFFFF) / (float)0xFFFFFF;
    }
}
