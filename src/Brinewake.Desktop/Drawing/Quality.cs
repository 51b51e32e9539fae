namespace Brinewake.Desktop.Drawing;

/// <summary>A quality level of the renderer. The lowest is meant for computers without a graphics card.</summary>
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

    /// <summary>The resolution relative to the window. The interface always has full resolution.</summary>
    public float Scale { get; init; } = 1;
    /// <summary>Samples per pixel for smooth edges.</summary>
    public int Samples { get; init; }
    public int ShadowSize { get; init; }
    public bool SoftShadows { get; init; } = true;
    /// <summary>The shadows are only rendered again after this number of frames.</summary>
    public int FramesPerShadow { get; init; } = 1;
    public bool ContactShade { get; init; }
    public bool FineSea { get; init; }
    public bool Bloom { get; init; }
    /// <summary>Uses simplified meshes and calculates light only at their vertices.</summary>
    public bool Plain { get; init; }
    /// <summary>Whether panels show the blurred scene behind them. Without a graphics card this would cost more than everything else.</summary>
    public bool Glass => Scale >= 1;

    public static Quality Of(int level) => levels[Math.Clamp(level, 0, levels.Length - 1)];

    /// <summary>Preprocessor definitions for the shaders.</summary>
    public string[] Defines =>
    [
        "SHADOWS",
        .. SoftShadows ? ["SOFT_SHADOWS"] : Array.Empty<string>(),
        .. ContactShade ? ["CONTACT_SHADE"] : Array.Empty<string>(),
        .. FineSea ? ["FINE_SEA"] : Array.Empty<string>(),
        .. Plain ? ["PLAIN"] : Array.Empty<string>(),
    ];
}
