namespace Brinewake.Lobby.Tutorial;

/// <summary>All that the tutorial says and asks in one scene.</summary>
public sealed class TutorialData : Component
{
    public List<TutorialSequence> sequenses = [];
    public TutorialHintSequence[] hints = [];
}
