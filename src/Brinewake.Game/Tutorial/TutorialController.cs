namespace Brinewake.Tutorial;

/// <summary>Leads a new player. Without one in the scene nothing is locked.</summary>
public sealed class TutorialController : SingletonBehaviour<TutorialController>
{
    public bool IsTutorialInProgress => false;
    public bool IsHintShown => false;
    public Hint currentHint => Hint.None;
    public object? currentSequence => null;

    public bool IsFunctionBlocked(Functions function) => false;
    public bool IsFunctionForced(Functions function) => false;
}
