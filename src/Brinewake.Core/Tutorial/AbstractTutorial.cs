namespace Brinewake.Core.Tutorial;

/// <summary>The tutorial's state, as other parts of the game need it. Without a tutorial nothing is locked.</summary>
public abstract class AbstractTutorial : SingletonBehaviour<AbstractTutorial>
{
    public abstract bool IsTutorialInProgress { get; }
    public abstract bool IsHintShown { get; }
    public abstract Hint currentHint { get; }
    public abstract object? currentSequence { get; }
    public abstract bool IsFunctionBlocked(Functions function);
    public abstract bool IsFunctionForced(Functions function);
}
