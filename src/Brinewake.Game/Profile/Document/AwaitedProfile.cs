namespace Brinewake.Profile.Document;

/// <summary>Stands in until the profile document has landed: delete this file then.</summary>
public sealed partial class ServerProfileData
{
    public int level, tutorialSequenceIndex, tutorialSequenceStepIndex;
    public bool WinAllPredefinedSkirmishEnemies() => false;
}
