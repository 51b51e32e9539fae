namespace Brinewake.Engine.Hearing;

/// <summary>One sound being played. It ends after its length, with or without a loudspeaker.</summary>
public sealed class PlayingSound(string id, SoundInfo info)
{
    float fadeFrom = 1, fadeTo = 1, fadeLength, fadeAt;
    bool hasBegun;

    public string Id => id;
    public SoundInfo Info => info;
    public float Volume { get; set; } = 1;
    /// <summary>If set, the sound comes from this object's position and ends with the object.</summary>
    public SceneObject? On { get; init; }
    public Vector3? Place { get; init; }
    public float At { get; internal set; }
    public bool Ended { get; internal set; }
    /// <summary>Fading out; the sound ends when the fade does.</summary>
    public bool Stopping { get; private set; }
    /// <summary>Resume continues from here. The sound stays audible until it has faded out.</summary>
    public bool Paused { get; private set; }
    public bool StandsStill => Paused && fadeAt >= fadeLength;
    /// <summary>The fade's current volume, from 0 to 1.</summary>
    public float Fade => fadeAt >= fadeLength ? fadeTo : float.Lerp(fadeFrom, fadeTo, fadeAt / fadeLength);

    public void Stop(float fadeSeconds = 0)
    {
        if (fadeSeconds <= 0 || StandsStill) Ended = true;
        else if (!Stopping) StartFade(0, fadeSeconds);
        Stopping = true;
    }

    public void Pause(float fadeSeconds = 0)
    {
        if (Paused || Stopping) return;
        Paused = true;
        StartFade(0, fadeSeconds);
    }

    /// <summary>Also works in the middle of a fade-out.</summary>
    public void Resume(float fadeSeconds = 0)
    {
        if (!Paused && !Stopping) return;
        Paused = Stopping = false;
        StartFade(1, fadeSeconds);
    }

    void StartFade(float to, float seconds) => (fadeFrom, fadeTo, fadeLength, fadeAt) = (Fade, to, seconds, 0);

    internal void Advance(float seconds)
    {
        if (On is { Destroyed: true }) Ended = true;
        if (Ended || StandsStill) return;
        // The time of the first frame has passed before the sound. After a slow frame, a click would otherwise end unheard.
        if (!hasBegun) seconds = 0;
        hasBegun = true;
        At += seconds;
        fadeAt += seconds;
        if (Stopping && fadeAt >= fadeLength || !info.Loop && At >= info.Seconds) Ended = true;
    }
}
