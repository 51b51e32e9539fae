namespace Brinewake.Engine.Hearing;

/// <summary>What the game needs to know about a sound to tell when it ends.</summary>
public sealed record SoundInfo(float Seconds, bool Loop = false, string Category = SoundFiles.SoundCategory)
{
    /// <summary>Whether a loop starts from its beginning each time, rather than where it was last heard.</summary>
    public bool Restarts { get; init; }
    /// <summary>Seconds for which the same sound is not played again, so that a crowd does not make it a noise.</summary>
    public float Rest { get; init; }
    /// <summary>Played instead when this sound is wanted so often that single ones could no longer be told apart.</summary>
    public string Many { get; init; } = "";
    /// <summary>Whether other sounds of the scene are softer while this one is heard.</summary>
    public bool Leads { get; init; }
    /// <summary>The loop with which this one keeps time.</summary>
    public string With { get; init; } = "";
}
