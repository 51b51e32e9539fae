namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Ends the step at once. Its highlights can stay during the next step.</summary>
public sealed class HighlightOnlyStepTrigger : BaseTutorialStepTrigger
{
    public override void OnStart() => Fire();
}
