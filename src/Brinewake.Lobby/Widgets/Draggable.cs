/*
 * Treats each gesture as a small state machine: OnDragBegin leaves Idle, Decide adds up the
 * movement until it picks Scrolling or Dragging, and ForceCallOnEndDrag returns to Idle. A drag
 * moves the copy in DraggingObject, while the element stays in its place. A target that accepts
 * the copy calls SetDragHandled before the end; otherwise the cancel callback runs ahead of the
 * finish callback.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>
/// A list element that can be dragged. The first movement decides: along the list it scrolls, across the list it drags a copy of the picture.
/// </summary>
public sealed class Draggable : Component, IDrag
{
    enum Mode { Idle, Deciding, Scrolling, Dragging }

    Scroll? redirectScrollRect;
    Surface? screenCanvas;
    Action<SceneObject?>? onBeginDrag, onDragCancel, onDragFinished;
    Action? customOnBeginDragAction, customOnEndDragAction, customOnLeaveIdleStateAction;
    Func<bool>? shouldStartDrag;
    Vector2 deltaCollector;
    Mode mode;
    bool useScrolling = true, isDragHandled, onEndDragCalled;

    /// <summary>The picture to copy.</summary>
    public Template<SceneObject>? objectToDrag;
    /// <summary>Shrinks the element until the drag has started.</summary>
    public bool scaleOnDrag;
    public float minDragScale = 0.9f;
    /// <summary>Distance before the drag starts, in units of the surface.</summary>
    public float sensitivity = 30;

    public SceneObject? DraggingObject { get; private set; }

    /// <summary>
    /// Without a list, useScrolling is off and movement in any direction can start a drag. A null
    /// canvas is looked up when a copy is first made.
    /// </summary>
    public void Init(Action<SceneObject?>? onBeginDrag, Action<SceneObject?>? onDragCancel, Action<SceneObject?>? onDragFinished,
        Func<bool>? shouldStartDrag, Surface? canvas, Scroll? redirectScrollRect)
    {
        (this.onBeginDrag, this.onDragCancel, this.onDragFinished, this.shouldStartDrag) =
            (onBeginDrag, onDragCancel, onDragFinished, shouldStartDrag);
        (screenCanvas, this.redirectScrollRect, useScrolling, mode) = (canvas, redirectScrollRect, redirectScrollRect != null, Mode.Idle);
    }

    /// <summary>
    /// The copy hangs under the surface, not under this element, so it would otherwise outlive it.
    /// </summary>
    protected override void OnDestroyed() => DraggingObject?.Destroy();

    public void SetDragHandled() => isDragHandled = true;
    public void OnDragCanceled() => onDragCancel?.Invoke(DraggingObject);
    public void SetBlockRaycasts(bool value) => (Object.Get<Group>() ?? Object.Add<Group>()).Blocks = value;
    public void AddOnBeginDragAction(Action action) => customOnBeginDragAction = action;
    public void AddOnEndDragAction(Action action) => customOnEndDragAction = action;
    public void AddOnLeaveIdleStateAction(Action action) => customOnLeaveIdleStateAction = action;
    public void RemoveOnBeginDragAction() => customOnBeginDragAction = null;
    public void RemoveOnEndDragAction() => customOnEndDragAction = null;
    public void RemoveOnLeaveIdleStateAction() => customOnLeaveIdleStateAction = null;

    public void OnDragBegin(Pointer pointer)
    {
        if (mode != Mode.Idle) return;
        (deltaCollector, mode, isDragHandled, onEndDragCalled) = (Vector2.Zero, Mode.Deciding, true, false);
        if (useScrolling) redirectScrollRect?.OnDragBegin(pointer);
        customOnLeaveIdleStateAction?.Invoke();
    }

    public void OnDrag(Pointer pointer)
    {
        if (mode == Mode.Dragging) Follow(pointer);
        else if (mode == Mode.Scrolling) redirectScrollRect?.OnDrag(pointer);
        else if (mode == Mode.Deciding) Decide(pointer);
    }

    void Decide(Pointer pointer)
    {
        // During the tutorial the list never needs to scroll.
        if (useScrolling && TutorialController.DoesInstanceExist() && TutorialController.Instance.IsTutorialInProgress) useScrolling = false;
        deltaCollector += pointer.DeltaOn(Object);
        // The list follows even before the decision, so that it does not lag behind or jump once
        // scrolling is chosen.
        if (useScrolling) redirectScrollRect?.OnDrag(pointer);
        var (along, across) = (MathF.Abs(deltaCollector.X), MathF.Abs(deltaCollector.Y));
        // With a minimum of 0.9 and a sensitivity of 30, moving 15 across gives -0.1 * 0.5 + 1 =
        // 0.95.
        Shrink((minDragScale - 1) * Math.Clamp(across / sensitivity, 0, 1) + 1);
        // A quick movement can exceed both limits in one frame.
        if (useScrolling && along > 4 * sensitivity && along >= 4 * across)
        {
            // With a sensitivity of 30, this takes more than 120 along and at most a quarter as
            // much across. It is tested first, so (200, 40) scrolls, although 40 across would also
            // start a drag.
            mode = Mode.Scrolling;
            Shrink(1);
        }
        else if ((useScrolling ? across : deltaCollector.Length()) > sensitivity)
        {
            Shrink(1);
            // After a refusal the mode stays Deciding, so shouldStartDrag is asked again at later
            // movements beyond the limit.
            if (!CreateCopy(pointer)) return;
            mode = Mode.Dragging;
            // The next element is often taken from the same place.
            if (useScrolling) redirectScrollRect?.At = redirectScrollRect.DragStart;
            customOnBeginDragAction?.Invoke();
        }
    }

    void Shrink(float scale)
    {
        if (scaleOnDrag) Object.Parent!.Scale = new(scale, scale, 1);
    }

    bool CreateCopy(Pointer pointer)
    {
        if (shouldStartDrag?.Invoke() == false || objectToDrag == null) return false;
        screenCanvas ??= Object.FindAbove<Surface>();
        if (screenCanvas == null)
        {
            pointer.CancelDrag();
            return false;
        }
        DraggingObject = objectToDrag.Copy(screenCanvas.Object);
        (DraggingObject.Get<Group>() ?? DraggingObject.Add<Group>()).Blocks = false;
        Follow(pointer);
        // From here on, an end without SetDragHandled counts as a cancel. OnDragBegin sets the
        // flag to true, so a gesture that never made a copy does not report one.
        isDragHandled = false;
        onBeginDrag?.Invoke(DraggingObject);
        LobbyEventManager.SendEvent(LobbyEvents.DragStarted);
        return true;
    }

    void Follow(Pointer pointer)
    {
        // The pointer's position is measured from the copy itself, so adding it brings the copy to
        // the pointer.
        if (DraggingObject?.Rect is { } copy) copy.Offset += pointer.On(DraggingObject);
    }

    public void OnDragEnd(Pointer pointer) => ForceCallOnEndDrag(pointer);
    /// <summary>
    /// Without a list, the comparison with null is true and the mode alone decides. Read this
    /// before the drag ends, because the end sets Idle.
    /// </summary>
    public bool IsClick => mode == Mode.Deciding && redirectScrollRect?.IsClick != false;

    /// <summary>Called by a drop before the pointer ends the drag; the second call then does nothing.</summary>
    public void ForceCallOnEndDrag(Pointer pointer)
    {
        if (onEndDragCalled || mode == Mode.Idle) return;
        // Set before the callbacks, so that a call from one of them cannot end the drag twice.
        onEndDragCalled = true;
        redirectScrollRect?.OnDragEnd(pointer);
        Shrink(1);
        if (mode == Mode.Dragging) LobbyEventManager.SendEvent(LobbyEvents.DragFinished);
        mode = Mode.Idle;
        if (!isDragHandled) onDragCancel?.Invoke(DraggingObject);
        // Receives the element, not the copy, and also runs after scrolling. The copy is destroyed
        // only after the last callback, so the cancel callback can still use it.
        onDragFinished?.Invoke(Object);
        customOnEndDragAction?.Invoke();
        DraggingObject?.Destroy();
        DraggingObject = null;
    }
}
