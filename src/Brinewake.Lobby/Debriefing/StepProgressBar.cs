namespace Brinewake.Lobby.Debriefing;

/// <summary>The progress of one step.</summary>
public sealed class StepProgressBar : Component
{
    public required Bar stepSlider;
}
