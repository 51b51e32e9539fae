namespace Brinewake.Lobby.Spare;

/// <summary>A place where things can be dropped. Its listeners decide what to accept.</summary>
public sealed class DropZone : Component, IDrop, IHover
{
    public event Action<Pointer>? onDrop, onPointerEnter, onPointerExit;

    public void OnDrop(Pointer pointer) => onDrop?.Invoke(pointer);
    public void OnEnter(Pointer pointer) => onPointerEnter?.Invoke(pointer);
    public void OnExit(Pointer pointer) => onPointerExit?.Invoke(pointer);
}
