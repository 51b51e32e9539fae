namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Looks at how far the tutorial had come when the profile was loaded, not at what has been done since.</summary>
public sealed class SaveTutorialTrigger : BaseTutorialTrigger
{
    public int targetValue;

    public override bool Evaluate() => UserProfile.tutorialSequenceCounter == targetValue;
}
