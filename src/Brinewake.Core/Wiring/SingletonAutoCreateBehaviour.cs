namespace Brinewake.Core.Wiring;

/// <summary>A component with one instance per game, created on first use from its template in "Singletons", else on an empty object.</summary>
public abstract class SingletonAutoCreateBehaviour<T> : Component where T : SingletonAutoCreateBehaviour<T>
{
    static readonly PerWorld<Slot> slot = new();

    public static T Instance => slot.Value.Instance ?? Existing() ?? Make();
    public static bool DoesInstanceExist() => slot.Value.Instance != null;

    static T? Existing() => slot.Value.Instance = World.Current.Root.FindAll<T>().FirstOrDefault(found => found.Object.InUse);

    static T Make()
    {
        var (world, name) = (World.Current, typeof(T).Name);
        if (world.Templates.Content.Has("Singletons/" + name)) return slot.Value.Instance = world.Templates.Copy<T>("Singletons/" + name, world.Root);
        world.Log.Info($"{name} has no template; a blank object is made");
        return slot.Value.Instance = new SceneObject(world, name + "Singleton", world.Root).Add<T>();
    }

    // Runs before any OnCreated of the scene, so that a second copy is removed before it does anything.
    void Construct()
    {
        if (slot.Value.Instance == null) slot.Value.Instance = (T)this;
        else if (slot.Value.Instance != this) Object.Destroy();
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
