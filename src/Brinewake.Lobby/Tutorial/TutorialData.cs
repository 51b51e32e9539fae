namespace Brinewake.Lobby.Tutorial;

/// <summary>All tutorial sequences and hints of a scene.</summary>
public sealed class TutorialData : Component
{
    public List<TutorialSequence> sequenses = [];
    public TutorialHintSequence[] hints = [];
}
