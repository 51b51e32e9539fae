namespace Brinewake.Engine.Hearing;

/// <summary>One sound under way. It has ended when its length is over, with or without a loudspeaker.</summary>
public sealed class PlayingSound(string id, SoundInfo info)
{
    float fadeFrom = 1, fadeTo = 1, fadeLength, fadeAt;

    public string Id => id;
    public SoundInfo Info => info;
    public float Volume { get; set; } = 1;
    /// <summary>A sound on an object is heard from its place and ends with it.</summary>
    public SceneObject? On { get; init; }
    public Vector3? Place { get; init; }
    public float At { get; internal set; }
    public bool Ended { get; internal set; }
    /// <summary>It ends as soon as it has faded out.</summary>
    public bool Stopping { get; private set; }
    /// <summary>It will go on from here. Until it has faded out it can still be heard.</summary>
    public bool Paused { get; private set; }
    public bool StandsStill => Paused && fadeAt >= fadeLength;
    /// <summary>Where its fade stands, from 0 to 1.</summary>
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

    /// <summary>Goes on, also from the middle of its fading out.</summary>
    public void Resume(float fadeSeconds = 0)
    {
        if (!Paused && !Stopping) return;
        Paused = Stopping = false;
        StartFade(1, fadeSeconds);
    }

    public void FadeIn(float seconds)
    {
        (fadeTo, fadeLength) = (0, 0);
        StartFade(1, seconds);
    }

    void StartFade(float to, float seconds) => (fadeFrom, fadeTo, fadeLength, fadeAt) = (Fade, to, seconds, 0);

    internal void Advance(float seconds)
    {
        if (On is { Destroyed: true }) Ended = true;
        if (Ended || StandsStill) return;
        At += seconds;
        fadeAt += seconds;
        if (Stopping && fadeAt >= fadeLength || !info.Loop && At >= info.Seconds) Ended = true;
    }
}
