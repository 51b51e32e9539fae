namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>The player closes the message.</summary>
public sealed class MessageHighlightOnlyStepTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;
}
