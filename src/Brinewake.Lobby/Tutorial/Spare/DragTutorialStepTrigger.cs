/*
 * Init looks up both objects, hooks into the start and end of the drag and into the drop, and
 * plays the gesture that shows the way. The gesture stops when the player picks the element up and
 * starts again if the drag ends while the trigger is still active. A drop on the target fires.
 * Clear removes the hooks and releases the scroll.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Fires when the player has dragged one element to another.</summary>
public sealed class DragTutorialStepTrigger : BaseTutorialStepTrigger, IHighlightStepTrigger
{
    readonly ScrollLock scroll = new();
    /// <summary>
    /// Filled by PrepareCard, so GetHighlightObjects is complete only after Init.
    /// </summary>
    readonly List<TutorialObject> additionalObjects = [];
    Rect fromRect = null!, toRect = null!;
    IDraggable? draggable;
    IDroppable? dropContainer;

    public TutorialObject whatDrag = new(), whereDrag = new();

    // Copied because other worlds use the same settings objects from the file.
    protected override void OnCreated() => (whatDrag, whereDrag) = (whatDrag with { }, whereDrag with { });

    public IEnumerable<TutorialObject> GetHighlightObjects() => [whatDrag, whereDrag, .. additionalObjects];

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        // Init may run again, and the cells of the last run must not remain.
        additionalObjects.Clear();
        whatDrag.TryToGetInvolvedObject();
        whereDrag.TryToGetInvolvedObject();
        if (whatDrag.InvolvedObject is not { } what || whereDrag.InvolvedObject is not { } where)
            throw new InvalidOperationException($"Как минимум один из объектов не задан. {whatDrag.InvolvedObject == null} {whereDrag.InvolvedObject == null}");
        (fromRect, toRect) = (what.Rect!, where.Rect!);
        (draggable, dropContainer) = (whatDrag.GetObjectComponentInChildren<IDraggable>(), whereDrag.GetObjectComponentInChildren<IDroppable>());
        // The demonstrating hand would be in the way once the player drags the element himself.
        draggable?.AddOnLeaveIdleStateAction(TutorialController.Instance.StopGestureAnimation);
        draggable?.AddOnEndDragAction(OnEndDrag);
        dropContainer?.SetCustomOnDropAction(OnDrop);
        if (draggable is EquipmentItem card) PrepareCard(card);
        LobbyEventManager.SendEvent(LobbyEvents.DragStarted);
        PlayGesture();
    }

    /// <summary>Highlights all cells that a large item will cover, not only the one it is dropped on.</summary>
    void PrepareCard(EquipmentItem card)
    {
        card.dragEnabled = true;
        scroll.Lock(card.Object.FindAbove<Scroll>());
        // Further cells matter only if the target is a deck cell that is highlighted itself.
        if (dropContainer is not EquipmentSlot slot || !whereDrag.NeedHighlight) return;
        // The zero offset is left out because it is the target cell, which whereDrag already
        // covers. Offsets (0, 0) and (1, 0) dropped at (3, 2) add only the cell (4, 2).
        foreach (var offset in card.Data.offsets.Where(offset => offset != default))
            additionalObjects.Add(new(whereDrag.objectId, -1, EquipmentSlot.GetTutorialId(slot.Coords + offset)) { NeedHighlight = true });
    }

    void PlayGesture()
    {
        TutorialController.Instance.StopGestureAnimation();
        TutorialController.Instance.StartDragAndDropAnimation(fromRect, toRect);
    }

    void OnEndDrag()
    {
        // The drag may end after the trigger has done its work, and then the gesture must not
        // start again.
        if (!active) return;
        PlayGesture();
        LobbyEventManager.SendEvent(LobbyEvents.DragStarted);
    }

    void OnDrop(SceneObject target, SceneObject? dropped)
    {
        // A drop that brings no object does not count.
        if (dropped != null) Fire();
    }

    public override void Clear()
    {
        base.Clear();
        draggable?.RemoveOnLeaveIdleStateAction();
        draggable?.RemoveOnEndDragAction();
        dropContainer?.RemoveCustomOnDropAction();
        // Takes back what PrepareCard allowed, unless the card has been destroyed in the meantime.
        if (draggable is EquipmentItem card && card.Exists()) card.dragEnabled = false;
        // draggable is null after the first Clear, so a second call does not stop a gesture that
        // another step has started.
        if (draggable != null && TutorialController.DoesInstanceExist()) TutorialController.Instance.StopGestureAnimation();
        scroll.Release();
        (draggable, dropContainer) = (null, null);
    }
}
