namespace Brinewake.Engine.Hosts;

/// <summary>
/// Clicks and drags as a player would, on objects found by name, with or without a window. Whatever covers an object gets the click instead.
/// </summary>
public sealed class Hand(World world)
{
    /// <summary>The first object of this name that can be clicked.</summary>
    public SceneObject? Reach(string name) => Named(world.Root, name).FirstOrDefault(thing => HindranceOf(thing) == null);

    /// <summary>The first object of this name, covered or not, such as the target of a drag.</summary>
    public SceneObject? Find(string name) => Named(world.Root, name).FirstOrDefault();

    /// <summary>Why nothing of this name can be clicked.</summary>
    public string HindranceOf(string name) => Named(world.Root, name).Select(HindranceOf).LastOrDefault() ?? "it is not shown";

    /// <summary>Why this object cannot be clicked; null if it can.</summary>
    public string? HindranceOf(SceneObject thing) =>
        CoverOf(thing) is { } cover ? $"{cover} is at its place"
        : !Ui.IsInteractable(thing) || thing.Get<Button>() is { Interactable: false } ? "it is closed"
        : null;

    /// <summary>What would get a click on this object instead of it; null if the object itself does.</summary>
    public string? CoverOf(SceneObject thing)
    {
        var hit = world.Ui.Hit(PointOf(thing));
        for (var at = hit; at != null; at = at.Parent) if (at == thing) return null;
        // A click on a button's caption clicks the button.
        return hit != null && thing.Get<IClick>() == null && thing.FindAbove<IClick>() is { } whole && whole == hit.FindAbove<IClick>()
            ? null : hit?.Path ?? "nothing";
    }

    public void Click(SceneObject thing) => Click(PointOf(thing));

    public void Click(Vector2 at, int button = 0)
    {
        world.Ui.Move(at);
        world.Ui.Press(button);
        world.Ui.Release();
    }

    public void Drag(Vector2 from, Vector2 to, bool letGo = true)
    {
        world.Ui.Move(from);
        world.Ui.Press();
        for (var i = 1; i <= 4; i++) world.Ui.Move(Vector2.Lerp(from, to, i / 4f));
        if (letGo) world.Ui.Release();
    }

    public static Vector2 PointOf(SceneObject thing) => thing.FindAbove<Surface>()!.ToScreen(thing.Rect!.Corners.Centre);

    static IEnumerable<SceneObject> Named(SceneObject at, string name)
    {
        if (!at.Active) yield break;
        if (at.Name == name && at.Rect != null) yield return at;
        foreach (var child in at.Children.ToArray()) foreach (var found in Named(child, name)) yield return found;
    }
}
