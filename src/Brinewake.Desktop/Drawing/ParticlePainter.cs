using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws smoke, fire, water, trails and lines: everything translucent, sorted from back to front, in one draw call.</summary>
sealed class ParticlePainter(Texture2D noise) : IDisposable
{
    static readonly Comparison<Puff> farFirst = (a, b) => b.Depth.CompareTo(a.Depth);

    readonly ShaderProgram program = new("quad.vs", "particle.fs");
    readonly Dictionary<string, Shower[]> looks = [];
    /// <summary>Weak references, so that effects do not keep a finished battle in memory.</summary>
    readonly ConditionalWeakTable<Effect, StrongBox<double>> beginnings = [];
    readonly List<Puff> puffs = [];
    readonly List<Vector4> rings = [], wakes = [];

    public Lamps Lamps { get; } = new();

    /// <summary>Rings on the water caused by effects: position, radius and strength.</summary>
    public ReadOnlySpan<Vector4> Rings => CollectionsMarshal.AsSpan(rings);

    /// <summary>Positions of moving ships, with the strength of their wakes.</summary>
    public ReadOnlySpan<Vector4> Wakes => CollectionsMarshal.AsSpan(wakes);

    public void Gather(Eye eye, Sight sight)
    {
        puffs.Clear();
        rings.Clear();
        wakes.Clear();
        Lamps.Clear();
        Lamps.Gather(sight.Lights);
        foreach (var (effect, place) in sight.Effects) Add(eye, effect, place);
        foreach (var trail in sight.Trails) Strokes.Add(puffs, eye, trail);
        foreach (var (line, place) in sight.Lines) Strokes.Add(puffs, eye, line, place);
        puffs.Sort(farFirst);
    }

    void Add(Eye eye, Effect effect, Matrix4x4 place)
    {
        // Particles already in the air remain visible after the effect has stopped.
        var now = effect.World.Time;
        if (effect.Playing) beginnings.GetOrCreateValue(effect).Value = now - effect.At;
        if (!beginnings.TryGetValue(effect, out var began)) return;
        var age = (float)(now - began.Value);
        var into = new Scattering(place, effect.Size, effect.Colour, eye, puffs, rings, wakes, Lamps);
        foreach (var burst in LookOf(effect.Look))
            if (age < effect.At + burst.LongestLife)
                burst.Show(into, age, effect.Loop ? effect.At : MathF.Min(effect.At, effect.Length), effect.Loop ? effect.Length : 0);
    }

    Shower[] LookOf(string name)
    {
        if (looks.TryGetValue(name, out var look)) return look;
        var file = Path.Combine(Folders.Content, "particles", name + ".json");
        return looks[name] = File.Exists(file) ? Shower.Read(file) : [];
    }

    public void Draw(Air air)
    {
        if (puffs.Count == 0) return;
        var (eye, sun) = (air.Eye, air.Mood.Sun);
        program.Set("sunInView", Vector3.Normalize(new(Vector3.Dot(sun, eye.Right), Vector3.Dot(sun, eye.Up),
            0.25f - Vector3.Dot(sun, eye.Forward))));
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.BeginShaderMode(program.Shader);
        program.Set("noise", noise);
        Rlgl.SetTexture(noise.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (ref readonly var puff in CollectionsMarshal.AsSpan(puffs)) Draw(puff);
        Rlgl.End();
        Rlgl.SetTexture(0);
        Raylib.EndShaderMode();
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    static void Draw(in Puff puff)
    {
        Rlgl.Color4ub(puff.Colour.R, puff.Colour.G, puff.Colour.B, puff.Colour.A);
        Corner(puff, -1, -1);
        Corner(puff, 1, -1);
        Corner(puff, 1, 1);
        Corner(puff, -1, 1);
    }

    static void Corner(in Puff puff, float x, float y)
    {
        // The integer part of the texture coordinates contains the kind and the seed, so that all kinds share one draw call.
        Rlgl.TexCoord2f((int)puff.Kind * 2 + (x + 1) * 0.4995f, puff.Seed + 0.0005f + (y + 1) * 0.4995f);
        var at = puff.At + puff.Across * x + puff.Up * y;
        Rlgl.Vertex3f(at.X, at.Y, at.Z);
    }

    public void Dispose() => program.Dispose();
}
