namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>The step ends as soon as it has begun. What it lights up may stay into the next.</summary>
public sealed class HighlightOnlyStepTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Fire();
}
