namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>The drawing area for zones, which only passes on pointer events.</summary>
public sealed class ZoneCanvas : Component, IClick, IDrag
{
    public event Action<Pointer>? Clicked, DragBegun, Dragged;
    public event Action? DragEnded;

    public void OnClick(Pointer pointer) => Clicked?.Invoke(pointer);
    public void OnDragBegin(Pointer pointer) => DragBegun?.Invoke(pointer);
    public void OnDrag(Pointer pointer) => Dragged?.Invoke(pointer);
    public void OnDragEnd(Pointer pointer) => DragEnded?.Invoke();
}
