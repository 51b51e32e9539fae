/*
 * Exposes the step bar, so that other code can set it.
 */
namespace Brinewake.Lobby.Debriefing;

public sealed class StepProgressBar : Component
{
    public required Bar stepSlider;
}
