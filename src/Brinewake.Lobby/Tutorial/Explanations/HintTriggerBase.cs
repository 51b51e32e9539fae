namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>Names an event after which the conditions of a hint are checked again.</summary>
public abstract class HintTriggerBase : Component
{
    protected Action onTrigger { get; private set; } = null!;

    public void Init(Action onTrigger)
    {
        this.onTrigger = onTrigger;
        Subscribe();
    }

    /// <summary>Listens to the event until the component is destroyed.</summary>
    protected abstract void Subscribe();
}
