namespace Brinewake.Lobby.Spare;

/// <summary>A place to drop things on; whoever listens decides what may stay.</summary>
public sealed class DropZone : Component, IDrop, IHover
{
    public event Action<Pointer>? onDrop, onPointerEnter, onPointerExit;

    public void OnDrop(Pointer pointer) => onDrop?.Invoke(pointer);
    public void OnEnter(Pointer pointer) => onPointerEnter?.Invoke(pointer);
    public void OnExit(Pointer pointer) => onPointerExit?.Invoke(pointer);
}
