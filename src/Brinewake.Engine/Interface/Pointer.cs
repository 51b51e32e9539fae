namespace Brinewake.Engine.Interface;

/// <summary>One mouse button or finger on its way over the interface.</summary>
public sealed class Pointer
{
    /// <summary>What lies under it, and what was pressed and is still held: the drawing shows both.</summary>
    public SceneObject? Over { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
    /// <summary>Whoever is destroyed on the way drags no more.</summary>
    internal IDrag? Dragging { get => field is Component thing && !thing.Exists() ? null : field; set; }
    internal Vector2 PressedAt;

    public int Button { get; internal set; }
    /// <summary>Screen point in pixels, y up, and the one before.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Before { get; internal set; }
    /// <summary>Where it points in an object's own units, measured from the object's pivot, and how far it has moved there.</summary>
    public Vector2 On(SceneObject thing) => Point(thing, Position);
    public Vector2 DeltaOn(SceneObject thing) => Point(thing, Position) - Point(thing, Before);

    static Vector2 Point(SceneObject thing, Vector2 screen)
    {
        var surface = thing.FindAbove<Surface>()!;
        var point = thing.ToLocal(Vector3.Transform(surface.FromScreen(screen) ?? default, surface.Object.ToWorld));
        return new(point.X, point.Y);
    }

    /// <summary>The component under way; a drop target reads from it what arrives.</summary>
    public Component? Dragged => Dragging as Component;

    /// <summary>Gives the running drag to another: a card that turns into an item, a row that lets its list scroll.</summary>
    public void HandOver(IDrag next)
    {
        Dragging = next;
        next.OnDragBegin(this);
    }
    public void CancelDrag() => Dragging = null;
}
