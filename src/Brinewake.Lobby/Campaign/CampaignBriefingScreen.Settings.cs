/*
 * Holds, per world, what the campaign briefing reads: the id of its stage's template and whether
 * to play animations.
 */
namespace Brinewake.Lobby.Campaign;

public sealed partial class CampaignBriefingScreen
{
    public sealed record ScreenSettings
    {
        public bool playAnimations;
        public string templateId = "";
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static ScreenSettings Settings { get => settings.Value; set => settings.Value = value; }
}
