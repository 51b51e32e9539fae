namespace Brinewake.Engine.Interface;

/// <summary>Shows part of a long row or column. A drag that nobody inside takes scrolls it.</summary>
public sealed class Scroll : Widget, IDrag, IWheel
{
    const float WheelStep = 80, ClickDistance = 20;
    /// <summary>When it appeared, in real time.</summary>
    public double Since { get; private set; }
    protected internal override void OnEnabled() => Since = World.RealTime;
    internal override void Attached() => Object.Rect!.Clip = true;
    Vector2 Room => Vector2.Max(Rect.ContentSize - Rect.Size, Vector2.Zero) * new Vector2(Rect.FreeX ? 1 : 0, Rect.FreeY ? 1 : 0);
    /// <summary>How far the content has moved: left, and up.</summary>
    public Vector2 At
    {
        get => Rect.ContentShift * new Vector2(-1, 1);
        set => Rect.ContentShift = Vector2.Clamp(value, Vector2.Zero, Room) * new Vector2(-1, 1);
    }
    /// <summary>Where the content was when the last drag began.</summary>
    public Vector2 DragStart { get; private set; }
    public void OnDragBegin(Pointer pointer) => DragStart = At;
    public bool IsClick => Vector2.Distance(At, DragStart) < ClickDistance;
    public void OnDrag(Pointer pointer)
    {
        // Cards pass their drags on even to a list that must not scroll.
        if (Enabled) At += pointer.DeltaOn(Object) * new Vector2(-1, 1);
    }
    public void OnDragEnd(Pointer pointer) { }
    /// <summary>An ordinary wheel, which only turns up and down, scrolls rows as well.</summary>
    public void OnWheel(Pointer pointer, Vector2 turn) =>
        At -= new Vector2(Math.Abs(turn.X) > Math.Abs(turn.Y) ? turn.X : turn.Y, turn.Y) * WheelStep;
    /// <summary>Whether a child lies completely in the visible part.</summary>
    public bool Shows(Rect child)
    {
        var (corners, hair) = (child.Corners, Vector3.One);
        return Rect.Holds(Object.ToLocal(corners.BottomLeft) + hair) && Rect.Holds(Object.ToLocal(corners.TopRight) - hair);
    }
    public void Reveal(Rect child)
    {
        var place = Object.ToLocal(child.Object.WorldPosition);
        var away = new Vector2(place.X, place.Y) - (new Vector2(0.5f) - Rect.Pivot) * Rect.Size;
        At += away * new Vector2(1, -1);
    }
}
