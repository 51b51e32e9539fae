namespace Brinewake.Desktop.Drawing;

/// <summary>What a picture may cost. The finest looks like the game's own pictures, the plainest serves machines without a graphics card.</summary>
sealed record Quality(float Scale, int Samples, int ShadowSize, bool SoftShadows, bool ContactShade, bool FineSea, bool Bloom, bool Plain, int FramesPerShadow)
{
    static readonly Quality[] levels =
    [
        new(0.5f, 0, 512, false, false, false, false, true, 8),
        new(1, 0, 1024, true, false, false, false, false, 2),
        new(1, 4, 2048, true, true, true, true, false, 1),
        new(1, 4, 2048, true, true, true, true, false, 1),
    ];

    /// <summary>Whether the scene shows through panels, blurred. Without a graphics card that would cost more than all the rest.</summary>
    public bool Glass => Scale >= 1;

    public static Quality Of(int level) => levels[Math.Clamp(level, 0, levels.Length - 1)];

    public string[] Defines => [.. new[] { ("SHADOWS", true), ("SOFT_SHADOWS", SoftShadows), ("CONTACT_SHADE", ContactShade), ("FINE_SEA", FineSea), ("PLAIN", Plain) }.Where(define => define.Item2).Select(define => define.Item1)];
}
