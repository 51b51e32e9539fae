/*
 * Draws one piece of gear and turns pointer input into clicks, scrolling or a drag. The state
 * passed to Init decides which of these apply. Cards in a list pass drags on to the scroll above
 * them, and an InInventory card breaks away after enough sideways movement, while an InSlot card
 * does so at once. CreateDragObject then makes a separate object that takes over the pointer. Init
 * can be called again to reuse a card for another piece.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>The card of a piece of gear: in a list, in a ship's slot, or while being dragged.</summary>
public sealed class GearItem : Component, IDrag
{
    public enum State { InInventory, InSlot, Dragged, Info, DragInventory }

    Action<GearItem>? onClick;
    Scroll? redirectScrollRect;
    /// <summary>
    /// Signed sum of the horizontal moves of one drag, so 20 to the right and 20 back give 0.
    /// </summary>
    float deltaCollector;

    public required Image type, icon;
    public required LocalizationKey rarity;
    public required SceneObject selectedBorder, equippedPanel, slotMark, notification;
    public required Template<GearItemDragObject> dragObjectPrefab;
    /// <summary>Horizontal distance after which a card leaves the list; vertical drags scroll.</summary>
    public float offsetToDrag = 30;

    /// <summary>Raised when it has been dragged out of its place.</summary>
    public event Action<GearItemDragObject>? onDragged;

    public ShipGearData? Data { get; private set; }
    public State CurrentState { get; private set; }
    public bool equippedOnAnotherShip { get; private set; }
    /// <summary>
    /// The "or" parts belong to the "is" pattern, so the null check covers all three states.
    /// DragInventory counts as movable so that its drags reach the scroll, but OnDrag makes no drag
    /// object for it.
    /// </summary>
    public bool CanBeMoved => Data != null && CurrentState is State.InInventory or State.InSlot or State.DragInventory;

    /// <summary>
    /// Clears all marks, so callers have to set selection, equipped panel, transparency and the
    /// like after this call.
    /// </summary>
    public void Init(ShipGearData gear, State state, Action<GearItem>? onClick)
    {
        (Data, CurrentState, this.onClick) = (gear, state, onClick);
        if (state != State.Info) Object.Name = "gear_" + gear.id;
        redirectScrollRect = state is State.InInventory or State.DragInventory ? Object.FindAbove<Scroll>() : null;
        Rect.Paint = ShipGearHelper.GetCardHighlight(gear.template.rarity);
        type.Sprite = ShipGearHelper.GetTypeSprite(gear.template.GearType);
        rarity.SetTextId(ShipGearHelper.GetRarityLocalizationKey(gear.template.rarity));
        // A reused card may show another piece by the time the icon arrives; a late one is
        // ignored.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(gear.template, sprite => { if (this.Exists() && Data == gear) icon.Sprite = sprite; });
        Object.Active = true;
        EnableInput(true);
        // A card with no click action that cannot be moved, such as a dragged one, takes no input.
        OwnGroup.Interactable = onClick != null || CanBeMoved;
        EnableSelect(false);
        EnableNotification(false);
        DisableAdditionalObjects();
    }

    Group OwnGroup => Object.Get<Group>() ?? Object.Add<Group>();

    public void OnClick() => onClick?.Invoke(this);

    // ---- marks

    public void EnableSelect(bool value) => selectedBorder.Active = value;
    public void EnableNotification(bool value) => notification.Active = value;
    public void EnableSlotMark(bool value) => slotMark.Active = value;
    public void EnableEquipPanel(bool value) => equippedPanel.Active = value;
    public void EnableEquipData() => EnableEquipPanel(true);
    public void DisableEquipData() => EnableEquipPanel(false);
    public void SetEquippedOnAnotherShip() => equippedOnAnotherShip = equippedPanel.Active = true;
    public void EnableSemiTransparent(bool value) => OwnGroup.Alpha = value ? 0.7f : 1;

    public void EnableInput(bool value)
    {
        Object.Get<Button>()!.Interactable = value;
        icon.Grey = value ? 0 : 1;
    }

    public void DisableAdditionalObjects()
    {
        slotMark.Active = equippedPanel.Active = equippedOnAnotherShip = false;
        EnableSemiTransparent(false);
    }

    // ---- dragging

    public void OnDragBegin(Pointer pointer)
    {
        deltaCollector = 0;
        if (!CanBeMoved) pointer.CancelDrag();
        else redirectScrollRect?.OnDragBegin(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        redirectScrollRect?.OnDrag(pointer);
        deltaCollector += pointer.DeltaOn(Object).X;
        // With offsetToDrag at 30, three moves of 12 make 36 and free the card on the third. The
        // sign does not matter, so dragging left works too.
        if (CurrentState == State.InSlot || CurrentState == State.InInventory && MathF.Abs(deltaCollector) >= offsetToDrag) CreateDragObject(pointer);
    }

    public void OnDragEnd(Pointer pointer) => redirectScrollRect?.OnDragEnd(pointer);
    /// <summary>
    /// Without a scroll the comparison is null != false, so it counts as a click.
    /// </summary>
    public bool IsClick => redirectScrollRect?.IsClick != false;

    void CreateDragObject(Pointer pointer)
    {
        // Ends the scrolling first, because the pointer is handed to the new object below.
        redirectScrollRect?.OnDragEnd(pointer);
        var dragged = dragObjectPrefab.Copy(Object.FindAbove<Surface>()!.Object);
        dragged.Init(Data!, State.Dragged);
        pointer.HandOver(dragged);
        onDragged?.Invoke(dragged);
        // The piece leaves its slot, while a card in the list stays. Destroyed last, after the
        // listeners of onDragged have run.
        if (CurrentState == State.InSlot) Object.Destroy();
    }
}
