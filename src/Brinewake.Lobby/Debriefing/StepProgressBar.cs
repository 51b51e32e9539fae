namespace Brinewake.Lobby.Debriefing;

/// <summary>How far one step has played.</summary>
public sealed class StepProgressBar : Component
{
    public required Bar stepSlider;
}
