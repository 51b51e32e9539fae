namespace Brinewake.Core.Wiring;

/// <summary>A component with one instance per scene, available from the moment the scene is built until it is destroyed.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    static readonly PerWorld<Slot> slot = new();

    /// <summary>For code in the same scene; others check <see cref="DoesInstanceExist"/> first.</summary>
    public static T Instance => slot.Value.Instance!;
    protected static T? Existing => slot.Value.Instance;
    public static bool DoesInstanceExist() => slot.Value.Instance != null;

    // Runs before any OnCreated of the scene, so that other components can already subscribe there.
    void Construct()
    {
        if (slot.Value.Instance == null) slot.Value.Instance = (T)this;
        else Remove();
    }

    protected sealed override void OnCreated() => OnAwake();

    protected sealed override void OnDestroyed()
    {
        if (slot.Value.Instance == this) slot.Value.Instance = null;
        Destroyed();
    }

    protected virtual void OnAwake() { }
    protected virtual void Destroyed() { }

    sealed class Slot { public T? Instance; }
}
