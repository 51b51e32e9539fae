namespace Brinewake.Engine.Interface;

/// <summary>The mouse pointer: where it is, what lies under it and what it drags.</summary>
public sealed class Pointer
{
    /// <summary>The object under the pointer, and the one pressed and still held; the renderer highlights both.</summary>
    public SceneObject? Over { get; internal set; }
    public SceneObject? Pressed { get; internal set; }
    /// <summary>Null once the dragged component is destroyed.</summary>
    internal IDrag? Dragging { get => field is Component thing && !thing.Exists() ? null : field; set; }
    internal Vector2 PressedAt;

    public int Button { get; internal set; }
    /// <summary>Position on the screen in pixels, y up, and the previous one.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Before { get; internal set; }
    /// <summary>Its position in an object's own units, measured from the pivot, and how far it has moved there.</summary>
    public Vector2 On(SceneObject thing) => Point(thing, Position);
    public Vector2 DeltaOn(SceneObject thing) => Point(thing, Position) - Point(thing, Before);

    static Vector2 Point(SceneObject thing, Vector2 screen)
    {
        var surface = thing.FindAbove<Surface>()!;
        var point = thing.ToLocal(Vector3.Transform(surface.FromScreen(screen) ?? default, surface.Object.ToWorld));
        return new(point.X, point.Y);
    }

    /// <summary>The dragged component; a drop target reads from it what it receives.</summary>
    public Component? Dragged => Dragging as Component;

    /// <summary>Passes the running drag on: from a card to the item it turns into, or from a row to its list, which then scrolls.</summary>
    public void HandOver(IDrag next)
    {
        Dragging = next;
        next.OnDragBegin(this);
    }
    public void CancelDrag() => Dragging = null;
}
