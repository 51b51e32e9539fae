namespace Brinewake.Lobby.Spare;

/// <summary>An element that can be dragged. Until the pointer has moved far enough, the movement scrolls the surrounding list.</summary>
public sealed class DraggableObject : Component, IDrag
{
    Vector2 deltaCollector;
    Scroll? redirectScrollRect;
    bool isDragged;

    public event Action<Pointer>? onBeginDrag, onDrag, onEndDrag;

    /// <summary>In pixels.</summary>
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

    // Otherwise the dragged element itself would receive the drop.
    void LetThePointerThrough(bool through) => (Object.Get<Group>() ?? Object.Add<Group>()).Blocks = !through;
}
