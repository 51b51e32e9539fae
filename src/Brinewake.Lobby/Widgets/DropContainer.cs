/*
 * Tells its callbacks when something dragged enters, leaves or is dropped here. A drop runs the
 * custom action, then the configured one, and finally ends the drag itself, so the element's
 * finish callback has already run when OnDrop returns.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>Accepts a <see cref="Draggable"/> that is dropped on it.</summary>
public sealed class DropContainer : Component, IDrop, IHover
{
    Action<SceneObject, SceneObject?>? onDrop, onPointerEnter, onPointerExit, customOnDropAction;

    public void Configure(Action<SceneObject, SceneObject?>? onDrop, Action<SceneObject, SceneObject?>? onPointerEnter,
        Action<SceneObject, SceneObject?>? onPointerExit) =>
        (this.onDrop, this.onPointerEnter, this.onPointerExit) = (onDrop, onPointerEnter, onPointerExit);

    public void SetCustomOnDropAction(Action<SceneObject, SceneObject?> action) => customOnDropAction = action;
    public void RemoveCustomOnDropAction() => customOnDropAction = null;
    public void SetBlockRaycasts(bool value) => (Object.Get<Group>() ?? Object.Add<Group>()).Blocks = value;

    public void OnDrop(Pointer pointer)
    {
        if (pointer.Dragged is not Draggable dragged) return;
        customOnDropAction?.Invoke(Object, dragged.DraggingObject);
        // Must come before the drag is ended, or the accepted drop would also run the cancel
        // callback.
        dragged.SetDragHandled();
        onDrop?.Invoke(Object, dragged.DraggingObject);
        // Comes last because it destroys the copy that both drop actions receive.
        dragged.ForceCallOnEndDrag(pointer);
    }

    public void OnEnter(Pointer pointer)
    {
        if (pointer.Dragged is Draggable dragged) onPointerEnter?.Invoke(Object, dragged.DraggingObject);
    }

    public void OnExit(Pointer pointer)
    {
        if (pointer.Dragged is { } dragged) onPointerExit?.Invoke(Object, dragged.Object);
    }
}
