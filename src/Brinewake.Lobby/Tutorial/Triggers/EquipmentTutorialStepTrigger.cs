/*
 * Init closes all cells of the grid, opens the wanted ones for their own item only, and notes
 * which placements are already done. Equip and unequip events then keep isSet current, move the
 * hand to the next open placement and fire when all are set. GetHighlightObjects tells which cells
 * and cards the player may use. Clear undoes the changes to the screen, so each Init needs its
 * Clear.
 */
namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Fires when certain items are in certain cells. Until then nothing else can be placed, and a hand shows the next move.</summary>
public sealed class EquipmentTutorialStepTrigger : BaseTutorialStepTrigger, IHighlightStepTrigger
{
    /// <summary>
    /// One wanted placement: an item and a cell that it must cover. isSet and layer are working
    /// state, kept up to date by the trigger.
    /// </summary>
    public sealed record EquipInfo
    {
        public Vector2Int slotCoords;
        public string itemTemplateId = "";
        public bool isSet { get; set; }
        public int layer { get; set; }
    }

    readonly ScrollLock scroll = new();
    EquipmentScreen? equipmentScreen;
    EquipmentGrid? grid;
    /// <summary>
    /// The placement that the hand showed last, kept so that the same gesture is not started again.
    /// </summary>
    EquipInfo? lastInfoForAnimation;

    public List<EquipInfo> equips = [];
    public string equipmentGridId = "", itemsPanelId = "";
    /// <summary>Makes all cards usable and lets the list scroll.</summary>
    public bool activateWholePanel;
    public string autoScrollToItem = "";
    public bool highlightItems, highlightSlots, activateAllSlots, showWarningIconOnSlots;
    public HighlightSettings highlightSettings = new();
    public GestureAnimator.AnimationType slotsAnimation;
    /// <summary>Tells the player why he cannot save yet.</summary>
    public string warningMessage = "";

    static ShipData Ship => UserProfile.Instance.GetCurrentShip()!;

    // Copied because other worlds use the same list from the file.
    protected override void OnCreated() => ManualSetEquipInfo(equips);

    /// <summary>
    /// Replaces the list with copies. Cells are opened only in Init, so a list given later has no
    /// effect on them until Init runs again.
    /// </summary>
    public void ManualSetEquipInfo(List<EquipInfo> list) => equips = list.ConvertAll(one => one with { });

    /// <summary>
    /// Needs the equipment screen to be current and throws otherwise, before anything has been
    /// changed.
    /// </summary>
    public override void Init(Action onTrigger)
    {
        equipmentScreen = LobbyUI.Instance.GetCurrentScreen() as EquipmentScreen
            ?? throw new InvalidOperationException("This step needs the equipment screen");
        grid = equipmentScreen.Grid;
        // Matched by ActivateSaveButton(pop: true) in Clear.
        equipmentScreen.DeactivateSaveButton(warningMessage);
        base.Init(onTrigger);
        // OnItemEquipped compares these layers, so they must be known before events are heard.
        foreach (var info in equips) info.layer = ((AbstractEquipmentTemplate)Utils.GetTemplateById(info.itemTemplateId)).TargetLayer;
        // Must come before the loop below, because it would close the cells that the loop opens.
        CleanGrid();
        foreach (var info in equips)
        {
            // A placement whose cell is not in the grid is skipped here, but it still counts as
            // not set.
            if (grid.GetSlot(info.slotCoords) is not { } slot) continue;
            slot.SetAvailableTemplateId(info.itemTemplateId);
            if (showWarningIconOnSlots) slot.EnableTutorialIcon();
        }
        var panel = equipmentScreen.InventoryScrollRect;
        foreach (var card in panel.Object.FindAll<EquipmentItem>()) card.dragEnabled = true;
        if (autoScrollToItem.Length > 0 && CardOf(autoScrollToItem) is { } wanted) panel.Reveal(wanted.Rect);
        if (!activateWholePanel) scroll.Lock(panel);
        Hear(LobbyEvents.ItemEquipped, OnItemEquipped);
        Hear(LobbyEvents.ItemUnequipped, OnItemUnequipped);
        // Counts items that were placed before the step began. The |= keeps what was already set,
        // and a missing cell gives null, which is not true.
        foreach (var info in equips) info.isSet |= grid.GetSlot(info.slotCoords)?.Items.Any(item => item?.TemplateId == info.itemTemplateId) == true;
        UpdateGesture();
    }

    /// <summary>Makes all cells refuse items until the deck is created again.</summary>
    void CleanGrid()
    {
        // The grid may have been destroyed with its screen by the time Clear calls this.
        if (!grid.Exists()) return;
        foreach (var slot in grid.Slots)
        {
            slot.SetAvailableTemplateId("Not Available");
            slot.DisableTutorialIcon();
        }
    }

    EquipmentItem? CardOf(string templateId) =>
        equipmentScreen!.InventoryScrollRect.Object.FindAll<EquipmentItem>().FirstOrDefault(card => card.TemplateId == templateId);

    /// <summary>
    /// Fires at once if Init found everything already in place.
    /// </summary>
    public override void OnStart() => TryToFire();

    void TryToFire()
    {
        // Stays armed, so the trigger can fire again if an item is removed and put back. An empty
        // list counts as complete.
        if (equips.TrueForAll(info => info.isSet)) Fire(staysArmed: true);
    }

    void OnItemEquipped(object? equipped)
    {
        if (equipped is not BaseItem item) return;
        // The layer must match too, so the same item on another layer does not count.
        foreach (var info in CoveredBy(item, item.Slot)) info.isSet |= info.layer == item.TargetLayer;
        UpdateGesture();
        TryToFire();
    }

    void OnItemUnequipped(object? unequipped)
    {
        if (unequipped is not BaseItem item) return;
        // Uses PrevSlot instead of Slot to find the cells that the item covered before its
        // removal.
        foreach (var info in CoveredBy(item, item.PrevSlot)) info.isSet = false;
        UpdateGesture();
    }

    /// <summary>
    /// Finds the placements that an item fulfils with any of its cells. In slot (2, 3) with offsets
    /// (0, 0) and (1, 0) it covers (2, 3) and (3, 3), so a placement at (3, 3) matches. Without a
    /// slot there are none.
    /// </summary>
    IEnumerable<EquipInfo> CoveredBy(BaseItem item, EquipmentSlot? slot) =>
        equips.Where(info => slot != null && info.itemTemplateId == item.TemplateId
            && item.SlotOffsets.Any(offset => slot.Coords + offset == info.slotCoords));

    /// <summary>
    /// Shows the first placement that is not set yet. It leaves the hand alone if no animation is
    /// chosen, all is done, or this placement was shown last.
    /// </summary>
    void UpdateGesture()
    {
        if (slotsAnimation == GestureAnimator.AnimationType.None || equips.Find(info => !info.isSet) is not { } next || next == lastInfoForAnimation)
            return;
        // Returns before the placement is remembered, so a later update tries it again.
        if (grid!.GetSlot(next.slotCoords) is not { } slot) return;
        lastInfoForAnimation = next;
        if (slotsAnimation == GestureAnimator.AnimationType.Tap) TutorialController.Instance.StartTapAnimation(slot.Rect);
        else if (CardOf(next.itemTemplateId) is { } card) TutorialController.Instance.StartDragAndDropAnimation(card.Rect, slot.Rect);
    }

    TutorialObject Cell(Vector2Int coords, bool isLit) => new(equipmentGridId, -1, EquipmentSlot.GetTutorialId(coords)) { NeedHighlight = isLit };

    public IEnumerable<TutorialObject> GetHighlightObjects()
    {
        // With activateAllSlots the ship's whole layout is listed, unlit; otherwise only the
        // wanted cells, lit if highlightSlots is set.
        var cells = activateAllSlots
            ? Ship.template.slots.Select(slot => Cell(slot.coords, false)) : equips.Select(info => Cell(info.slotCoords, highlightSlots));
        // Distinct gives one card per item: three placements of the same item need only one card.
        return cells.Concat(activateWholePanel ? [new(itemsPanelId, -1, "")] : equips.Select(info => info.itemTemplateId).Distinct().Select(Card));
    }

    TutorialObject Card(string templateId) =>
        new(itemsPanelId, -1, "") { templateId = templateId, highlightSettings = highlightSettings with { highlight = highlightItems } };

    public override void Clear()
    {
        base.Clear();
        // Null before the first Init and after a completed Clear, so a further call, such as the
        // one from OnDestroyed, stops here.
        if (equipmentScreen == null) return;
        CleanGrid();
        scroll.Release();
        // After a change of screen the old one may be gone, and its button and selection with it.
        if (equipmentScreen.Exists())
        {
            equipmentScreen.ActivateSaveButton(pop: true);
            equipmentScreen.UnselectCurrentItem();
        }
        if (slotsAnimation != GestureAnimator.AnimationType.None && TutorialController.DoesInstanceExist())
            TutorialController.Instance.StopGestureAnimation();
        (equipmentScreen, lastInfoForAnimation) = (null, null);
    }
}
