/*
 * Ties a piece of equipment to its view on an EquipmentGrid. Init must run first, since it sets
 * the equipment and grid that the rest reads. A drag goes from OnDragBegin through OnDrag, which
 * calls StartDrag once the pointer has moved far enough, to LetGo, where both a drop and a cancel
 * end. LetGo offers the item to a cell and then reads Slot to learn whether it was taken. A model
 * may come from the equipment, an event or a load request, and Adopt attaches it in each case.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>
/// An item on the deck being edited. While it is dragged, the cells below show the effect. Dropped on a cell it is placed there, dropped elsewhere it
/// leaves the deck. An item that covers several cells has a single view.
/// </summary>
public class BaseItem : Component, IDraggable, IDrag, IClick, IEquipmentView
{
    IAudioService? audioPlayer;
    AbstractEquipment equipment = null!;
    EquipmentVisualizationModel? model;
    ItemViewType viewType;
    /// <summary>
    /// The anchor cell last hovered in this drag, which may lie outside the deck, or null.
    /// Highlights are recalculated only when it changes.
    /// </summary>
    Vector2Int? lastHoveredSlotCoords;
    /// <summary>
    /// Net pointer movement since the press, not the path length: 3 to the right and 3 back gives
    /// 0.
    /// </summary>
    Vector2 dragStartOffset;
    /// <summary>
    /// Each holds a single action, so adding another replaces it.
    /// </summary>
    Action? onBeginDrag, onEndDrag;

    public required ItemEquipmentHighlight highlights;
    /// <summary>Contains the item's model, standing as it does on a ship.</summary>
    public required SceneObject modelPlace;
    /// <summary>Replaces the model where the deck is shown flat on the screen.</summary>
    public required Image icon;

    protected EquipmentGrid Grid { get; private set; } = null!;
    public AbstractEquipment EquipmentModel => equipment;
    public ItemEquipmentModel? Model3D { get; private set; }
    public EquipmentSlot? Slot { get; private set; }
    /// <summary>
    /// Set by UnEquip, so it is null for an item that has not yet left a cell.
    /// </summary>
    public EquipmentSlot? PrevSlot { get; private set; }
    public bool IsDragged { get; private set; }
    public bool AvailableForChange { get; private set; } = true;
    /// <summary>False for an item that the player could not place again.</summary>
    public bool CanLeaveDeck { get; set; } = true;
    public bool InSlot => Slot != null;
    public string TemplateId => equipment.TemplateId;
    public Vector2Int[] SlotOffsets => equipment.Data.offsets;
    public Shape Shape => equipment.Data.shape;
    public int TargetLayer => equipment.Data.TargetLayer;

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    protected override void OnCreated() => this.Listen(LobbyEvents.EquipmentModelCreated, OnModelCreated);

    public virtual void Init(AbstractEquipment equipment, EquipmentGrid grid, ItemViewType viewType)
    {
        (this.equipment, Grid, this.viewType) = (equipment, grid, viewType);
        equipment.LoadSettings();
        (Rect.Place, Rect.Width, Rect.Height) = (new(new(0.5f), new(0.5f)), grid.Plane.cell, grid.Plane.cell);
        highlights.Init(equipment.Data.shape, grid.Plane.cell, viewType);
        if (viewType == ItemViewType.TwoDimensional) ShowIcon();
        else if (equipment.Model is { } shown && shown.Exists()) Adopt(shown);
    }

    // ---- the model

    void ShowIcon()
    {
        modelPlace.Active = false;
        // The icon goes to the middle of the covered cells: offsets (0,0) and (0,1) shift it half
        // a cell along x.
        icon.Object.Active = true;
        (icon.Rect.Width, icon.Rect.Height, icon.Rect.Offset) = (Grid.Plane.cell, Grid.Plane.cell, Grid.Plane.MiddleOf(SlotOffsets));
        // The grid may be rotated by its axes setting, so the icon is set upright in world terms.
        icon.Object.WorldRotation = Quaternion.Identity;
        icon.ShowIcon(equipment.Data.Template);
    }

    /// <summary>The ship has created the model for this item, which from now on follows this view.</summary>
    void OnModelCreated(object? made)
    {
        // Models of other items are announced by the same event, so the equipment must match; a
        // model already adopted is ignored.
        if (made is EquipmentVisualizationModel shown && shown.AbstractItem == equipment && shown != model) Adopt(shown);
    }

    void Adopt(EquipmentVisualizationModel shown)
    {
        model = shown;
        // Read before the move, which changes the parent. A parent scale of 2 on each axis is
        // carried over to modelPlace; a scale of one leaves modelPlace as it was.
        var size = shown.Object.Parent!.Scale;
        shown.Object.MoveTo(modelPlace);
        (shown.Object.Position, shown.Object.Rotation, modelPlace.Scale) =
            (Vector3.Zero, Quaternion.Identity, size == Vector3.One ? modelPlace.Scale : size);
        Model3D = shown.Object.Get<ItemEquipmentModel>() ?? MakeMovable(shown.Object);
        Model3D.Enable();
        // A model that arrives during a drag has missed its start.
        if (IsDragged) Model3D.OnStartDrag();
    }

    static ItemEquipmentModel MakeMovable(SceneObject model)
    {
        model.Add<EquipAnimationController>();
        return model.Add<ItemEquipmentModel>();
    }

    protected void LoadModel()
    {
        // UnEquip forgets the model, so an item lifted from a cell requests a new one here. Flat
        // views keep their icon and load nothing.
        if (viewType == ItemViewType.TriDimensional && !model.Exists()) new ItemModelLoadRequest(equipment, modelPlace, request =>
        {
            // An item dropped before the model has loaded asks for it a second time.
            if (!model.Exists() && EquipmentVisualizationModelFactory.Create(request.ItemModel!, equipment, modelPlace) is { } made) Adopt(made);
        }).Send();
    }

    // ---- dragging

    public void AddOnLeaveIdleStateAction(Action action) => onBeginDrag = action;
    public void AddOnEndDragAction(Action action) => onEndDrag = action;
    public void RemoveOnLeaveIdleStateAction() => onBeginDrag = null;
    public void RemoveOnEndDragAction() => onEndDrag = null;

    public void OnDragBegin(Pointer pointer)
    {
        dragStartOffset = Vector2.Zero;
        // An item that stands on no cell skips the slot check, which otherwise lets the cell
        // refuse to release this template.
        if (pointer.Button != 0 || !AvailableForChange || Slot is { } slot && !slot.SlotIsAvailable(TemplateId)) pointer.CancelDrag();
    }

    public void OnDrag(Pointer pointer)
    {
        // Below the threshold the item stays in place and IsClick remains true, so a slight
        // movement still counts as a click.
        if (!IsDragged)
        {
            dragStartOffset += pointer.Position - pointer.Before;
            if (dragStartOffset.Length() < GameParameters.equipCardOffsetToMove) return;
            StartDrag();
        }
        var place = Grid.PlaceUnder(pointer);
        Move(place, Grid.IsUnder(pointer) ? Grid.Plane.AnchorAt(place, Shape) : null);
    }

    /// <summary>
    /// OnMove runs once the item is positioned; OnDragEnded runs once the drop is decided, before
    /// the view lands or is destroyed.
    /// </summary>
    protected virtual void OnMove() { }
    protected virtual void OnDragEnded() { }

    /// <summary>Also called for an item just taken from its card.</summary>
    public void StartDrag()
    {
        (lastHoveredSlotCoords, IsDragged) = (null, true);
        // Must come before LoadModel, which does nothing while the old model is still held.
        if (InSlot) UnEquip();
        highlights.Show(true);
        SetNotAvailableHighlight();
        // Layer 0 is the crew layer, drawn in front of items, so they do not cover the dragged
        // view. StandOn moves it back to its own layer.
        Object.MoveTo(Grid.GetLayer(0));
        LoadModel();
        Model3D?.OnStartDrag();
        audioPlayer?.Play("item_get");
        LobbyEventManager.SendEvent(LobbyEvents.ItemBeginDrag, this);
        onBeginDrag?.Invoke();
    }

    /// <summary>Over a suitable cell the item snaps to it; elsewhere the pointer holds it by its centre.</summary>
    void Move(Vector2 place, Vector2Int? coords)
    {
        if (coords != lastHoveredSlotCoords)
        {
            // Leaving comes first because it recolours the whole item as unavailable and would
            // wipe out the colours of the new cell.
            if (lastHoveredSlotCoords is { } old) Grid.OnPointerExitSlot(old, this);
            lastHoveredSlotCoords = coords;
            if (coords is { } now) Grid.OnPointerEnterSlot(now, this);
        }
        // One unlocked cell under the item is enough, so a two-cell item half over the edge still
        // shows its highlights.
        var isOverDeck = coords is { } at && Array.Exists(SlotOffsets, offset => Grid.GetSlot(at + offset) is { IsActive: true });
        highlights.Show(isOverDeck);
        // An anchor outside the deck has no slot and does not block snapping: offsets (0,0) and
        // (1,0) anchored in row -1 still cover row 0.
        if (isOverDeck && Grid.GetSlot(coords!.Value)?.BlockedFor(this) != true)
            Rect.Offset = Grid.Plane.PlaceOf(coords.Value) + PlaceIn(Grid.GetSlot(coords.Value));
        else Rect.Offset = place - Grid.Plane.MiddleOf(SlotOffsets);
        // Keeps the model under the pointer while the item snaps: with the pointer at (5,0) and
        // the item at (4,0), the model is shifted by (1,0). The setting turns this off.
        modelPlace.Position = GameParameters.equipLinkModelToCard ? Vector3.Zero : new(place - Rect.Offset, 0);
        OnMove();
    }

    public void OnDragEnd(Pointer pointer) => LetGo(Grid.IsUnder(pointer) ? Grid.FindTarget(Grid.PlaceUnder(pointer), Shape) : null);

    public bool IsClick => !IsDragged;

    /// <summary>Returns the item to its previous cell or to the list.</summary>
    public void OnDragCancel(Pointer pointer) => LetGo(PrevSlot);

    void LetGo(EquipmentSlot? target)
    {
        // A press that never became a drag, or a second end of the same drag, stops here.
        if (!IsDragged) return;
        IsDragged = false;
        if (lastHoveredSlotCoords is { } coords) Grid.OnPointerExitSlot(coords, this);
        target?.OnDrop(this);
        // Says why the cell took nothing.
        if (target is { IsActive: false }) LobbyEventManager.SendEvent(LobbyEvents.ShowUpgradeEquipmentGrid, target);
        // The captain cannot be removed by dragging.
        if (!InSlot && (equipment.IsCaptainUnit || !CanLeaveDeck)) PrevSlot?.OnDrop(this);
        LobbyEventManager.SendEvent(LobbyEvents.ItemDrop, this);
        OnDragEnded();
        if (InSlot) Land();
        else
        {
            Model3D?.OnDrop();
            Object.Destroy();
        }
        // Runs after either outcome, so the view may already have been destroyed.
        onEndDrag?.Invoke();
    }

    /// <summary>Plays the item's landing on the deck.</summary>
    public void Land()
    {
        // Undoes the shift that Move gave the model.
        modelPlace.Position = Vector3.Zero;
        LoadModel();
        if (Model3D != null) Model3D.OnEquip(this);
        else audioPlayer?.Play("item_create");
    }

    public void OnClick(Pointer pointer)
    {
        if (IsDragged || !AvailableForChange || equipment.IsCaptainUnit) return;
        // Button 0 is passed on to the first zone under the pointer, so a click on an item can
        // still place the selected one there.
        if (pointer.Button == 1) TakeOff();
        else if (pointer.Button == 0)
            World.Ui.HitAll(pointer.Position).Select(hit => hit.Get<EquipmentEquipZone>()).FirstOrDefault(zone => zone != null)?.OnClick(pointer);
    }

    void TakeOff()
    {
        // Comparing with true also rejects an item without a slot, which UnEquip could not handle.
        if (!CanLeaveDeck || Slot?.SlotIsAvailable(TemplateId) != true) return;
        UnEquip();
        audioPlayer?.Play("item_demount");
        Object.Destroy();
    }

    // ---- called by cells

    public void SetSlot(EquipmentSlot slot)
    {
        Slot = slot;
        // The slot must have data, as each cell unlocked by the grid does.
        equipment.SetSlot(slot.Data!);
        highlights.Show(false);
    }

    public virtual void StandOn(EquipmentSlot slot)
    {
        if (Object.Parent != Grid.GetLayer(TargetLayer)) Object.MoveTo(Grid.GetLayer(TargetLayer));
        Rect.Offset = Grid.Plane.PlaceOf(slot.Coords) + PlaceIn(slot);
    }

    /// <summary>
    /// Shift from the cell's centre. The slot is null when a dragged item's anchor lies outside the
    /// deck.
    /// </summary>
    protected virtual Vector2 PlaceIn(EquipmentSlot? slot) => default;

    public void Equip()
    {
        equipment.Layer = TargetLayer;
        equipment.Equip();
        LobbyEventManager.SendEvent(LobbyEvents.ItemEquipped, this);
    }

    /// <summary>
    /// Needs a current slot. GetOccupiedSlots reports the cells being left until Slot is cleared,
    /// and PrevSlot is saved first so that a cancelled drag can return there.
    /// </summary>
    public void UnEquip()
    {
        equipment.UnEquip();
        PrevSlot = Slot;
        Slot!.RemoveItem(this);
        Slot = null;
        (model, Model3D) = (null, null);
        LobbyEventManager.SendEvent(LobbyEvents.ItemUnequipped, this);
    }

    public void SetAvailableForChange(bool value) => AvailableForChange = value;
    /// <summary>
    /// Covered cells that lie outside the deck are left out.
    /// </summary>
    public EquipmentSlot[] GetSlots() => [.. GetOccupiedSlots().Select(Grid.GetSlot).OfType<EquipmentSlot>()];
    /// <summary>
    /// An item at (2,3) with offsets (0,0) and (0,1) occupies (2,3) and (2,4).
    /// </summary>
    public Vector2Int[] GetOccupiedSlots() => Slot == null ? [] : Array.ConvertAll(SlotOffsets, offset => Slot.Coords + offset);

    public void SetNotAvailableHighlight() => highlights.SetNotAvailableHighlight();
    /// <summary>
    /// A side for which no highlight is found is skipped.
    /// </summary>
    public void SetAvailableHighlight(Side side) => highlights.Find(side)?.SetAvailableColor();
    public void SetIntersectionHighlight(Side side) => highlights.Find(side)?.SetIntersectionColor();
    public void HighlightCanNotBeEquiped(Side side) => highlights.Find(side)?.SetNotAvailableColor();
}
