namespace Brinewake.Engine.Hearing;

/// <summary>One sound under way. It has ended when its length is over, with or without a loudspeaker.</summary>
public sealed class PlayingSound(string id, SoundInfo info)
{
    internal float FadeFrom = 1, FadeTo = 1, FadeLength, FadeAt;
    internal bool EndsWithFade;

    public string Id => id;
    public SoundInfo Info => info;
    public float Volume { get; set; } = 1;
    /// <summary>A sound on an object is heard from its place and ends with it.</summary>
    public SceneObject? On { get; init; }
    public Vector3? Place { get; init; }
    public bool Paused { get; set; }
    public float At { get; internal set; }
    public bool Ended { get; internal set; }
    /// <summary>Where its fade stands, from 0 to 1.</summary>
    public float Fade => FadeAt >= FadeLength ? FadeTo : float.Lerp(FadeFrom, FadeTo, FadeAt / FadeLength);

    public void Stop(float fadeSeconds = 0)
    {
        if (fadeSeconds <= 0 || Paused) Ended = true;
        else StartFade(0, fadeSeconds, thenEnd: true);
    }
    public void FadeIn(float seconds)
    {
        FadeAt = FadeLength = 0;
        FadeTo = 0;
        StartFade(1, seconds, thenEnd: false);
    }

    void StartFade(float to, float seconds, bool thenEnd) => (FadeFrom, FadeTo, FadeLength, FadeAt, EndsWithFade) = (Fade, to, seconds, 0, thenEnd);

    internal void Advance(float seconds)
    {
        if (On is { Destroyed: true }) Ended = true;
        if (Ended || Paused) return;
        At += seconds;
        FadeAt += seconds;
        if (EndsWithFade && FadeAt >= FadeLength || !info.Loop && At >= info.Seconds) Ended = true;
    }
}
