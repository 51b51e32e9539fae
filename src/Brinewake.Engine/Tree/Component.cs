namespace Brinewake.Engine.Tree;

/// <summary>
/// Behaviour of one object. Public fields and properties are what template files fill ("required" ones must be there);
/// private ones are the component's own state. A method named Construct receives its collaborators before anything else.
/// </summary>
public abstract class Component
{
    List<Action>? undoWhenGone, undoWhenDisabled;
    bool running, enabling;
    internal bool Created, HasRoutines, AwaitsStart;

    /// <summary>Destroyed with its object or removed from it.</summary>
    internal bool Gone { get; private set; }

    public SceneObject Object { get; internal set; } = null!;
    public World World => Object.World;
    public Rect Rect => Object.Rect ?? throw new InvalidOperationException($"{Object} is not part of the interface");

    public bool Enabled
    {
        get;
        set { if (field != value) { field = value; Refresh(); } }
    } = true;

    /// <summary>Created, enabled, and its object in use: only then do the frame and step hooks run.</summary>
    public bool Running => running;

    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStarted() { }
    protected internal virtual void OnStep(float seconds) { }
    protected internal virtual void OnLateStep(float seconds) { }
    protected internal virtual void OnFrame(float seconds) { }
    protected internal virtual void OnLateFrame(float seconds) { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>For the engine's own parts: the component has just been put on its object.</summary>
    internal virtual void Attached() { }

    /// <summary>
    /// Runs a routine up to its first wait now, and on from there until it ends, the component's object goes out of use, or it is stopped.
    /// </summary>
    protected Routine Run(IEnumerator<Wait> steps, Clock clock = Clock.Frame) => World.Routines.Start(this, steps, clock);

    /// <summary>Moves a value from one number to another; bound to this component, so that it ends with it.</summary>
    protected Tween Tween(float from, float to, float seconds, Action<float> set) => World.Tweens.Start(this, from, to, seconds, set);

    /// <summary>Cleans up what would outlive the component: when it is gone or, if called from OnEnabled, when it is disabled.</summary>
    public void UndoLater(Action undo) => (enabling ? undoWhenDisabled ??= [] : undoWhenGone ??= []).Add(undo);

    static void Undo(ref List<Action>? all)
    {
        var now = all;
        all = null;
        now?.ForEach(undo => undo());
    }

    /// <summary>Takes the component off its object, which goes on without it.</summary>
    public void Remove() => Object.Remove(this);

    internal void Refresh()
    {
        if (HasRoutines && (Gone || !Object.InUse)) World.Routines.StopAll(this);
        var now = Created && Enabled && Object.InUse && !Gone;
        if (now == running) return;
        running = now;
        if (now)
        {
            if (AwaitsStart) World.AwaitStart(this);
            enabling = true;
            World.Guard(this, static c => c.OnEnabled());
            enabling = false;
        }
        else
        {
            World.Guard(this, static c => c.OnDisabled());
            Undo(ref undoWhenDisabled);
        }
    }

    internal void End()
    {
        if (Gone) return;
        Gone = true;
        Refresh();
        if (Created) World.Guard(this, static c => c.OnDestroyed());
        Undo(ref undoWhenGone);
    }
}
