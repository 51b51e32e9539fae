namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>The player closes the message.</summary>
public sealed class MessageHighlightOnlyStepTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;
}
