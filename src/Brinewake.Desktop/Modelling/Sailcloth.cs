namespace Brinewake.Desktop.Modelling;

/// <summary>The cut, colours and emblem that all sails of a ship share.</summary>
sealed record Sailcloth
{
    /// <summary>One width more than there are sails, and their heights, counted from below.</summary>
    public float[] Widths { get; init; } = [3.4f, 2.8f, 2.1f, 1.5f];
    public float[] Heights { get; init; } = [2, 1.65f, 1.15f];

    /// <summary>How far a sail is cut out at its foot, in parts of its height, from one edge to the other. Below 0 it hangs down.</summary>
    public float[] Foot { get; init; } = [0, 0.0367f, 0.0667f, 0.09f, 0.1067f, 0.1167f, 0.12f, 0.1167f, 0.1067f, 0.09f, 0.0667f, 0.0367f, 0];

    /// <summary>Colours of the strips of cloth side by side, repeated if there are fewer, or from top to bottom if they are bands.</summary>
    public string[] Colours { get; init; } = ["canvas", "canvasShade"];
    public bool Banded { get; init; }

    /// <summary>The length of the flags at the mastheads.</summary>
    public float Pennant { get; init; } = 1.5f;

    /// <summary>The figures on the sail, each on top of the one before. They fill a square from -1 to 1.</summary>
    public IReadOnlyList<Figure> Emblem { get; init; } = [];

    public readonly record struct Figure(Vector2[] Outline, string Colour);

    public string ColourAt(int column, float down) => Colours[Banded ? (int)(down * Colours.Length) : column % Colours.Length];

    /// <summary>Across from -1 to 1.</summary>
    public float FootAt(float across)
    {
        var place = (across + 1) / 2 * (Foot.Length - 1);
        var i = Math.Clamp((int)place, 0, Foot.Length - 2);
        return float.Lerp(Foot[i], Foot[i + 1], place - i);
    }
}
