namespace Brinewake.Desktop.Drawing;

/// <summary>The destination for the particles of one effect.</summary>
readonly record struct Scattering(Matrix4x4 Place, float Size, Colour Tint, Eye Eye, List<Particle> Particles, List<Vector4> Rings,
    List<Vector4> Wakes, Lamps Lamps)
{
    /// <summary>How far flashes are moved to the front when sorting, so that they shine through smoke.</summary>
    const float FlashAhead = 2;

    public void Add(ParticleKind kind, int seed, Vector3 at, float size, float stretch, float turn, Colour colour)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var across = (Eye.Right * cos + Eye.Up * sin) * (size * stretch);
        var up = (Eye.Up * cos - Eye.Right * sin) * size;
        // A flame's position is its foot, not its centre.
        if (kind == ParticleKind.Flame) at += across;
        Particles.Add(new(kind, seed % 7, at, across, up, colour,
            Vector3.Dot(at - Eye.Place, Eye.Forward) - (kind == ParticleKind.Flash ? FlashAhead : 0)));
    }
}
