namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Ends the step when the player closes the message.</summary>
public sealed class MessageHighlightOnlyStepTrigger : BaseTutorialStepTrigger
{
    public override bool BlockingStepClosingByClick => false;
}
