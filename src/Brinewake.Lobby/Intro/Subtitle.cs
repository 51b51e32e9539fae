namespace Brinewake.Lobby.Intro;

public sealed class Subtitle
{
    public TextKey id;
    /// <summary>Seconds from the start of the film.</summary>
    public float startTime;
    public float showTime;
}
