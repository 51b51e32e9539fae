namespace Brinewake.Engine.Hosts;

/// <summary>A game without a window, in which tests act as the player does. A logged error fails the test in the frame where it happens.</summary>
public sealed class Headless : IDisposable
{
    public Headless(Content content, int seed = 1, Services? services = null, Vector2? screen = null)
    {
        World = new World(seed, services) { Templates = { Content = content } };
        World.Ui.Screen = screen ?? World.Ui.Screen;
        Screen = new SceneObject(World, "Screen", World.Root);
        Screen.Add<Surface>();
        Hand = new(World);
    }

    public World World { get; }
    public Hand Hand { get; }
    public SceneObject Screen { get; }

    public T Open<T>(string template) where T : class
    {
        var opened = World.Templates.Copy<T>(template, Screen);
        Frames(1);
        return opened;
    }

    public void Frames(int count, float seconds = 1 / 60f)
    {
        for (var i = 0; i < count; i++)
        {
            World.Frame(seconds);
            ThrowErrors();
        }
    }
    public void Seconds(double seconds) => Frames((int)Math.Ceiling(seconds * 60));

    public T Find<T>(string name) where T : class =>
        World.Root.Find<T>(name)
            ?? throw new InvalidOperationException($"No {typeof(T).Name} called '{name}'.{Nearest.Hint(name, Names(World.Root))}");

    /// <summary>Clicks the object where the player would see it. Fails if something else covers it.</summary>
    public void Click(string name)
    {
        var target = Find<SceneObject>(name);
        if (Hand.CoverOf(target) is { } cover) throw new InvalidOperationException($"'{name}' cannot be clicked: {cover} is at its place");
        Hand.Click(target);
        Frames(1);
    }

    public void Drag(string from, Vector2 to)
    {
        Hand.Drag(PointOf(Find<SceneObject>(from)), to);
        Frames(1);
    }

    public static Vector2 PointOf(SceneObject thing) => Hand.PointOf(thing);

    /// <summary>Objects that stick out of their parent or are too small for their text. Run it on every dialog in every language.</summary>
    public IEnumerable<string> Overflows(SceneObject? below = null)
    {
        var at = below ?? Screen;
        if (!at.InUse) yield break;
        if (at.Rect is { } rect)
        {
            if (at.Get<Text>() is { LacksRoom: true } text) yield return $"{at} has no room for '{text.Written}'";
            if (at.Parent?.Rect is { Clip: false } above && !rect.Loose && above.Stack != Stack.Box
                && (rect.Size.X > above.Size.X + 1 || rect.Size.Y > above.Size.Y + 1 || !above.HoldsAll(rect)))
                yield return $"{at} sticks out of {at.Parent.Name}";
        }
        foreach (var child in at.Children.ToArray()) foreach (var found in Overflows(child)) yield return found;
    }

    /// <summary>For a test that expects errors: returns them and clears the list.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        var errors = World.Log.Errors.ToArray();
        World.Log.Errors.Clear();
        return errors;
    }

    public void ThrowErrors()
    {
        if (World.Log.Errors.Count > 0) throw new InvalidOperationException("Logged errors:\n" + string.Join("\n", TakeErrors()));
    }

    static IEnumerable<string> Names(SceneObject from)
    {
        yield return from.Name;
        foreach (var child in from.Children.ToArray()) foreach (var name in Names(child)) yield return name;
    }

    public void Dispose() => World.Dispose();
}
