namespace Brinewake.Desktop.Drawing;

/// <summary>What a picture may cost. The finest looks like the game's own pictures, the plainest serves machines without a graphics card.</summary>
sealed record Quality
{
    static readonly Quality fine = new() { Samples = 4, ShadowSize = 2048, FramesPerShadow = 2, ContactShade = true, FineSea = true, Bloom = true };

    static readonly Quality[] levels =
    [
        new() { Plain = true, Scale = 0.5f, ShadowSize = 512, SoftShadows = false },
        new() { ShadowSize = 1024, FramesPerShadow = 2 },
        fine,
        fine with { ShadowSize = 4096, FramesPerShadow = 1 },
    ];

    /// <summary>Of the picture's sides against the window's. The interface over it stays sharp.</summary>
    public float Scale { get; init; } = 1;
    /// <summary>For each pixel, against rough edges.</summary>
    public int Samples { get; init; }
    public int ShadowSize { get; init; }
    public bool SoftShadows { get; init; } = true;
    /// <summary>Only every so many frames the shadows are drawn anew.</summary>
    public int FramesPerShadow { get; init; } = 1;
    public bool ContactShade { get; init; }
    public bool FineSea { get; init; }
    public bool Bloom { get; init; }
    /// <summary>Coarse meshes, and light worked out at their corners only.</summary>
    public bool Plain { get; init; }
    /// <summary>Whether the scene shows through panels, blurred. Without a graphics card that would cost more than all the rest.</summary>
    public bool Glass => Scale >= 1;

    public static Quality Of(int level) => levels[Math.Clamp(level, 0, levels.Length - 1)];

    /// <summary>What the shaders shall contain.</summary>
    public string[] Defines =>
    [
        "SHADOWS",
        .. SoftShadows ? ["SOFT_SHADOWS"] : Array.Empty<string>(),
        .. ContactShade ? ["CONTACT_SHADE"] : Array.Empty<string>(),
        .. FineSea ? ["FINE_SEA"] : Array.Empty<string>(),
        .. Plain ? ["PLAIN"] : Array.Empty<string>(),
    ];
}
