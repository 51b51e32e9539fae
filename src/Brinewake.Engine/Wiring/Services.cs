/*
 * Keeps one object per type, made on demand, and lets a scene's set fall back on its parent's. The
 * Add methods only register; Find looks among finished objects, then among makers, then in the
 * parent, and Get turns a null from it into an explained error. New builds an object through its
 * constructor and may come back to Find for the arguments, so one request can run through a chain
 * of types, which beingMade records. Inject serves components that already exist, by calling their
 * Construct methods.
 */
namespace Brinewake.Engine.Wiring;

/// <summary>The collaborators of the application or of one scene. Each is made once, when first asked for, and disposed with its set.</summary>
public sealed class Services(Services? parent = null) : IDisposable
{
    readonly Dictionary<Type, Func<object>> makers = [];
    readonly Dictionary<Type, object> made = [];
    /// <summary>
    /// Objects made here, in the order they were finished. An object passed in ready-made is not
    /// entered, so its owner disposes it.
    /// </summary>
    readonly List<object> order = [];
    readonly List<Type> beingMade = [], atOnce = [];

    /// <summary>Components get null for what is missing, since they are shown without the scene that would provide it.</summary>
    public bool IsIncomplete { get; init; }

    public Services Add<T>(T existing) where T : class { made[typeof(T)] = existing; return this; }
    public Services Add(Type asked, object existing) { made[asked] = existing; return this; }
    public Services Add<T>() where T : class => Add<T, T>();

    /// <summary>Whoever asks for TAsked gets the single TMade.</summary>
    public Services Add<TAsked, TMade>() where TAsked : class where TMade : class, TAsked
    {
        // A maker that is already there for TMade stays, so several asked types can share one
        // TMade.
        makers.TryAdd(typeof(TMade), () => New(typeof(TMade)));
        // The alias asks for TMade instead of making it, so both types lead to the same object.
        if (typeof(TAsked) != typeof(TMade)) makers[typeof(TAsked)] = () => Get(typeof(TMade));
        return this;
    }

    public Services Add<T>(Func<Services, T> make) where T : class { makers[typeof(T)] = () => make(this); return this; }

    /// <summary>Made when the set starts, not when first asked for.</summary>
    public Services AddNow<T>() where T : class
    {
        atOnce.Add(typeof(T));
        return Add<T>();
    }
    public void Start() { foreach (var type in atOnce) Get(type); }

    public T Get<T>() where T : class => (T)Get(typeof(T));
    public object Get(Type type) => Find(type) ?? throw new InvalidOperationException(Missing(type));

    public object? Find(Type type)
    {
        if (made.TryGetValue(type, out var found)) return found;
        if (!makers.TryGetValue(type, out var make)) return parent?.Find(type);
        // With A and B under way, a new request for A reads "A needs B needs A".
        if (beingMade.Contains(type))
            throw new InvalidOperationException($"{string.Join(" needs ", beingMade.Append(type).Select(t => t.Name))}: a circle. Let one of them ask later.");
        beingMade.Add(type);
        try
        {
            found = make();
            made[type] = found;
            // What an object needed while being made was finished before it. An alias returns an
            // object that is already listed, which must not be disposed twice.
            if (!order.Contains(found)) order.Add(found);
            return found;
        }
        finally { beingMade.Remove(type); }
    }

    /// <summary>Every T that has been created so far, here or above.</summary>
    public IEnumerable<T> All<T>() => made.Values.OfType<T>().Distinct().Concat(parent?.All<T>() ?? []);

    string Missing(Type type)
    {
        var chain = string.Concat(beingMade.Select(t => t.Name + " needs "));
        return $"{chain}{type.Name}, which nobody has added.{Nearest.Hint(type.Name, Known.Select(t => t.Name))}";
    }

    IEnumerable<Type> Known => makers.Keys.Concat(made.Keys).Concat(parent?.Known ?? []);

    object New(Type type)
    {
        // The constructor with the most parameters wins.
        var constructor = type.GetConstructors().MaxBy(c => c.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} has no public constructor");
        return constructor.Invoke(Kind.Arguments(constructor, this));
    }

    internal void Inject(Component component)
    {
        foreach (var (construct, needs) in Kind.Of(component.GetType()).Constructs)
        {
            var arguments = new object?[needs.Length];
            for (var i = 0; i < arguments.Length; i++)
                arguments[i] = Find(needs[i].Type) ?? (needs[i].Optional || IsIncomplete
                    ? null : throw new InvalidOperationException("Construct needs " + Missing(needs[i].Type)));
            construct.Invoke(component, arguments.AsSpan());
        }
    }

    public void Dispose()
    {
        // Backwards, so that an object goes before those it was made from.
        for (var i = order.Count - 1; i >= 0; i--) (order[i] as IDisposable)?.Dispose();
        order.Clear();
    }
}
