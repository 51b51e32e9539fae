namespace Brinewake.Lobby.Briefing;

public sealed partial class BriefingScreen
{
    public sealed record ScreenSettings
    {
        public bool playAnimations;
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static ScreenSettings BriefingSettings { get => settings.Value; set => settings.Value = value; }
}
