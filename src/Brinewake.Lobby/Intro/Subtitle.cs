namespace Brinewake.Lobby.Intro;

/// <summary>One line under a film.</summary>
public sealed class Subtitle
{
    public TextKey id;
    /// <summary>Seconds from the film's beginning.</summary>
    public float startTime;
    public float showTime;
}
