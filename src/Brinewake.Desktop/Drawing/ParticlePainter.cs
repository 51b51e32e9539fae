using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws smoke, fire, water, trails and lines: everything translucent, sorted from back to front, in one draw call.</summary>
sealed class ParticlePainter(Texture2D noise) : IDisposable
{
    static readonly Comparison<Particle> farFirst = (a, b) => b.Depth.CompareTo(a.Depth);

    readonly ShaderProgram program = new("quad.vs", "particle.fs");
    readonly Dictionary<string, ParticleEmitter[]> looks = [];
    readonly Dictionary<(Effect Effect, int Start), Burst> bursts = [];
    readonly List<Particle> particles = [];
    readonly List<Vector4> rings = [], wakes = [];
    Camera? camera;

    /// <summary>What an effect has emitted since one of its starts, as it was when last seen.</summary>
    readonly record struct Burst(ParticleEmitter[] Look, Matrix4x4 Place, float Size, Colour Colour, double Began, float At);

    public Lamps Lamps { get; } = new();

    /// <summary>Rings on the water caused by effects: position, radius and strength.</summary>
    public ReadOnlySpan<Vector4> Rings => CollectionsMarshal.AsSpan(rings);

    /// <summary>Positions of moving ships, with the strength of their wakes.</summary>
    public ReadOnlySpan<Vector4> Wakes => CollectionsMarshal.AsSpan(wakes);

    public void Gather(Eye eye, VisibleObjects visible)
    {
        particles.Clear();
        rings.Clear();
        wakes.Clear();
        Lamps.Clear();
        Lamps.Gather(visible.Lights);
        Follow(visible);
        foreach (var (key, burst) in bursts)
            if (!key.Effect.Exists() || !Show(eye, key.Effect, burst)) bursts.Remove(key);
        foreach (var trail in visible.Trails) Strokes.Add(particles, eye, trail);
        foreach (var (line, place) in visible.Lines) Strokes.Add(particles, eye, line, place);
        particles.Sort(farFirst);
    }

    /// <summary>
    /// Particles in the air remain after their effect has been stopped, hidden or started again. They vanish with an effect that is destroyed, and
    /// when another place is shown.
    /// </summary>
    void Follow(VisibleObjects visible)
    {
        if (visible.Camera?.What != camera) bursts.Clear();
        camera = visible.Camera?.What;
        foreach (var (effect, place) in visible.Effects)
        {
            var key = (effect, effect.Starts);
            if (!bursts.TryGetValue(key, out var known) && !effect.Playing) continue;
            var began = effect.Playing ? effect.World.Time - effect.At : known.Began;
            bursts[key] = new(LookOf(effect.Look), place, effect.Size, effect.Colour, began, effect.At);
        }
    }

    /// <summary>Returns false once the last particle is gone.</summary>
    bool Show(Eye eye, Effect effect, in Burst burst)
    {
        var (age, lives) = ((float)(effect.World.Time - burst.Began), false);
        var into = new Scattering(burst.Place, burst.Size, burst.Colour, eye, particles, rings, wakes, Lamps);
        foreach (var emitter in burst.Look)
        {
            if (age >= burst.At + emitter.LongestLife) continue;
            emitter.Show(into, age, effect.Loop ? burst.At : MathF.Min(burst.At, effect.Length), effect.Loop ? effect.Length : 0);
            lives = true;
        }
        return lives;
    }

    ParticleEmitter[] LookOf(string name)
    {
        if (looks.TryGetValue(name, out var look)) return look;
        var file = Path.Combine(Folders.Content, "particles", name + ".json");
        return looks[name] = File.Exists(file) ? ParticleEmitter.Read(file) : [];
    }

    public void Draw(SharedUniforms uniforms)
    {
        if (particles.Count == 0) return;
        var (eye, sun) = (uniforms.Eye, uniforms.Atmosphere.Sun);
        program.Set("sunInView", Vector3.Normalize(new(Vector3.Dot(sun, eye.Right), Vector3.Dot(sun, eye.Up),
            0.25f - Vector3.Dot(sun, eye.Forward))));
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.BeginShaderMode(program.Shader);
        program.Set("noise", noise);
        Rlgl.SetTexture(noise.Id);
        Rlgl.Begin(DrawMode.Quads);
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles)) Draw(particle);
        Rlgl.End();
        Rlgl.SetTexture(0);
        Raylib.EndShaderMode();
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    static void Draw(in Particle particle)
    {
        Rlgl.Color4ub(particle.Colour.R, particle.Colour.G, particle.Colour.B, particle.Colour.A);
        Corner(particle, -1, -1);
        Corner(particle, 1, -1);
        Corner(particle, 1, 1);
        Corner(particle, -1, 1);
    }

    static void Corner(in Particle particle, float x, float y)
    {
        // The texture coordinates also contain the kind and the seed, so that all kinds share one draw call.
        Rlgl.TexCoord2f((int)particle.Kind * 2 + 1 + x / 2, particle.Seed * 2 + 1 + y / 2);
        var at = particle.At + particle.Across * x + particle.Up * y;
        Rlgl.Vertex3f(at.X, at.Y, at.Z);
    }

    public void Dispose() => program.Dispose();
}
