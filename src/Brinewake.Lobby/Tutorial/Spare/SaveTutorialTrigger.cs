namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Compares the tutorial's progress when the profile was loaded, not the current one.</summary>
public sealed class SaveTutorialTrigger : BaseTutorialTrigger
{
    public int targetValue;

    public override bool Evaluate() => UserProfile.tutorialSequenceCounter == targetValue;
}
