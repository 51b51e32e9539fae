namespace Brinewake.Lobby.Spare;

/// <summary>An element that can be picked up. Until the pointer has travelled far enough, the drag scrolls the list around it.</summary>
public sealed class DraggableObject : Component, IDrag
{
    Vector2 deltaCollector;
    Scroll? redirectScrollRect;
    bool isDragged;

    public event Action<Pointer>? onBeginDrag, onDrag, onEndDrag;

    /// <summary>Pixels.</summary>
    public float offsetToDrag;

    protected override void OnCreated() => redirectScrollRect = Object.Parent?.FindAbove<Scroll>();

    public void OnDragBegin(Pointer pointer)
    {
        deltaCollector = Vector2.Zero;
        redirectScrollRect?.OnDragBegin(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        if (isDragged)
        {
            onDrag?.Invoke(pointer);
            return;
        }
        redirectScrollRect?.OnDrag(pointer);
        deltaCollector += pointer.Position - pointer.Before;
        if (deltaCollector.Length() < offsetToDrag) return;
        isDragged = true;
        LetThePointerThrough(true);
        onBeginDrag?.Invoke(pointer);
    }

    public void OnDragEnd(Pointer pointer)
    {
        if (!isDragged)
        {
            redirectScrollRect?.OnDragEnd(pointer);
            return;
        }
        isDragged = false;
        LetThePointerThrough(false);
        onEndDrag?.Invoke(pointer);
    }

    // What lies below the dragged element is to receive the drop.
    void LetThePointerThrough(bool through) => (Object.Get<Group>() ?? Object.Add<Group>()).Blocks = !through;
}
