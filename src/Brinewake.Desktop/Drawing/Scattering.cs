namespace Brinewake.Desktop.Drawing;

/// <summary>Where the particles of one effect go.</summary>
readonly record struct Scattering(Matrix4x4 Place, float Size, Colour Tint, Eye Eye, List<Puff> Puffs, List<Vector4> Rings,
    List<Vector4> Wakes, Lamps Lamps)
{
    /// <summary>A flash shines through the smoke around it.</summary>
    const float FlashAhead = 2;

    public void Add(PuffKind kind, int seed, Vector3 at, float size, float stretch, float turn, Colour colour)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var across = (Eye.Right * cos + Eye.Up * sin) * (size * stretch);
        var up = (Eye.Up * cos - Eye.Right * sin) * size;
        // A flame stands on what burns; about its middle, half of it would be below.
        if (kind == PuffKind.Flame) at += across;
        Puffs.Add(new(kind, seed % 7, at, across, up, colour, Vector3.Dot(at - Eye.Place, Eye.Forward) - (kind == PuffKind.Flash ? FlashAhead : 0)));
    }
}
