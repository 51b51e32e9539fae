namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>
/// Ends a tutorial step when the player has done his part, or pauses the tutorial. The step calls <see cref="Init"/> to arm the trigger, again after
/// every change of screen, and <see cref="Clear"/> to disarm it, which also ends subscriptions made with Hear.
/// </summary>
public abstract class BaseTutorialStepTrigger : Component
{
    readonly List<Action> undo = [];
    Action? onTrigger;

    protected bool active { get; private set; }

    /// <summary>If false, the player can also end the step by closing the message.</summary>
    public virtual bool BlockingStepClosingByClick => true;

    public virtual void Init(Action onTrigger) => (this.onTrigger, active) = (onTrigger, true);
    public virtual void OnStart() { }
    protected virtual void HandleStepEnd() { }

    public void OnStepEnd()
    {
        if (!BlockingStepClosingByClick) HandleStepEnd();
    }

    public virtual void Clear()
    {
        foreach (var one in undo) one();
        undo.Clear();
    }

    protected override void OnDestroyed() => Clear();

    /// <summary>Works once unless staysArmed is set. The step may have ended when this returns.</summary>
    protected void Fire(bool staysArmed = false)
    {
        if (!active) return;
        active = staysArmed;
        onTrigger?.Invoke();
    }

    protected void Hear(GlobalEvents happening, Action handler)
    {
        GlobalEventManager.Subscribe(happening, handler);
        undo.Add(() => GlobalEventManager.Unsubscribe(happening, handler));
    }

    protected void Hear(GlobalEvents happening, Action<object?> handler)
    {
        GlobalEventManager.Subscribe(happening, handler);
        undo.Add(() => GlobalEventManager.Unsubscribe(happening, handler));
    }

    protected void Hear(LobbyEvents happening, Action handler)
    {
        LobbyEventManager.Subscribe(happening, handler);
        undo.Add(() => LobbyEventManager.Unsubscribe(happening, handler));
    }

    protected void Hear(LobbyEvents happening, Action<object?> handler)
    {
        LobbyEventManager.Subscribe(happening, handler);
        undo.Add(() => LobbyEventManager.Unsubscribe(happening, handler));
    }

    protected void Hear(BattleEvents happening, Action<object?> handler)
    {
        BattleEventManager.Subscribe(happening, handler);
        undo.Add(() => BattleEventManager.Unsubscribe(happening, handler));
    }
}
