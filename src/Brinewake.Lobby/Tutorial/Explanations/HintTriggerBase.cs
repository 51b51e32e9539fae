namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>Names an event at which the conditions of a hint are looked at again.</summary>
public abstract class HintTriggerBase : Component
{
    protected Action onTrigger { get; private set; } = null!;

    public void Init(Action onTrigger)
    {
        this.onTrigger = onTrigger;
        Subscribe();
    }

    /// <summary>What it listens to ends with it.</summary>
    protected abstract void Subscribe();
}
