namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>
/// A cell of the deck being edited: crew on layer 0, all other items on layer 1. An item that covers several cells is entered in each of them; its
/// own slot is the origin of its shape.
/// </summary>
public sealed class EquipmentSlot : Component, IShipSlot, IDroppable
{
    const int Crew = 0;
    const float FallHeight = 4, FallSeconds = 0.17f;
    /// <summary>When the music begins in the sound of an upgrade, after its blows of the hammer, and how long a new cell shines then.</summary>
    const float MusicAt = 0.55f, ShineSeconds = 2.4f;

    readonly BaseItem?[] items = new BaseItem?[2];
    EquipmentGrid grid = null!;
    int activeLayer = -1;
    bool isCrewLayerBlocked;
    Action? tutorialClickCallback;
    Action<SceneObject, SceneObject?>? customOnDropAction;

    /// <summary>Marks of a cell: free; locked by a hull upgrade; part of the selected upgrade; locked but not offered on this screen.</summary>
    public required SceneObject freeMark, upgradeLockedBackground, upgradeSelectedBackground, upgradeEquipmentBackground, tutorialIcon;
    public required GridSlotBackground gridSlotBackground;
    /// <summary>Contains all of them on a ship. The flat decks of the editors have none.</summary>
    public SceneObject? marks;
    /// <summary>Show that a cell has just been built: golden planks, the dust when they land, and sparks.</summary>
    public Model? newPlanks;
    public Effect? dust, sparks;
    /// <summary>Where a sailor stands in an otherwise empty cell, and his distance from the centre in a shared one.</summary>
    public CrewEquipmentOffset defaultCrewLayerOffset = CrewEquipmentOffset.Center;
    public float crewLayerOffsets = 0.36f;
    /// <summary>If set, the tutorial allows only this item here.</summary>
    public string availableTemplateId = "";

    public Vector2Int Coords { get; private set; }
    public Slot? Data { get; private set; }
    public bool IsActive { get; private set; }
    public bool LockedForEquip { get; private set; }
    public IReadOnlyList<BaseItem?> Items => items;
    /// <summary>Where crew stand in this cell, relative to its centre.</summary>
    public Vector2 CrewPlace { get; private set; }
    public bool IsUpgradeble => Data is { requiredUpgrade: > 0 };
    public bool HasCaptain => items[Crew]?.EquipmentModel.IsCaptainUnit == true;
    public bool IsNotCrewItemInSlot => items[1] != null;
    public bool IsAnyItemInSlot => items[0] != null || items[1] != null;

    string? IShipSlot.Item(int layer) => Data?.Equipment[layer]?.TemplateId ?? "";
    int IShipSlot.LayersCount => Data?.Equipment.Length ?? 0;
    bool IShipSlot.IsEmpty => Data == null;
    void IShipSlot.RemoveItem(int layer) => throw new NotSupportedException();

    protected override void OnCreated()
    {
        this.Listen(LobbyEvents.EquipLayerChanged, OnLayerChanged);
        this.Listen(LobbyEvents.ItemEquipped, UpdateBackground);
        this.Listen(LobbyEvents.ItemUnequipped, UpdateBackground);
    }

    public void Init(EquipmentGrid grid, Vector2Int coords, Slot? data, bool isAvailable)
    {
        (this.grid, Coords, Data) = (grid, coords, data);
        LockedForEquip = data is { lockedForEquip: true };
        IsActive = data != null && isAvailable && !LockedForEquip;
        Object.Name = Object.Get<TutorialInvolvedObject>()!.id = GetTutorialId();
        SetCrewLayerPosition(defaultCrewLayerOffset);
        HideAsUpgrade();
    }

    public static string GetTutorialId(Vector2Int coords) => $"equipment_slot_{coords.x}_{coords.y}";
    public string GetTutorialId() => GetTutorialId(Coords);
    public void SetAvailableTemplateId(string templateId) => availableTemplateId = templateId;
    public void EnableTutorialIcon() => tutorialIcon.Active = true;
    public void DisableTutorialIcon() => tutorialIcon.Active = false;
    /// <summary>Called when a click has placed an item here, or has requested the upgrade that unlocks the cell.</summary>
    public void AddTutorialClickCallback(Action action) => tutorialClickCallback += action;
    public void RemoveTutorialClickCallback(Action action) => tutorialClickCallback -= action;
    public void CallTutorialClickAction() => tutorialClickCallback?.Invoke();
    public bool SlotIsAvailable(string itemTemplateId) =>
        !(TutorialController.DoesInstanceExist()
            && TutorialController.Instance is { IsTutorialInProgress: true, CurrentStep.blockEditEquipment: true })
                && (availableTemplateId.Length == 0 || availableTemplateId == itemTemplateId);

    IEnumerable<EquipmentSlot> CoveredBy(BaseItem item) => item.SlotOffsets.Select(offset => grid.GetSlot(Coords + offset)).OfType<EquipmentSlot>();

    // ---- placing

    public bool BlockedFor(BaseItem item) => item.TargetLayer == Crew && isCrewLayerBlocked;

    public bool CanEquipItem(BaseItem item, bool allowReplace)
    {
        var isCaptain = item.EquipmentModel.IsCaptainUnit;
        foreach (var offset in item.SlotOffsets)
            if (grid.GetSlot(Coords + offset) is not { IsActive: true } slot || !allowReplace && slot.ReplacedBy(item, offset).Any()
                || !isCaptain && slot.HasCaptain || !slot.CanMakeRoom(item, offset))
                return false;
        return (isCaptain || !BlockedFor(item)) && SlotIsAvailable(item.TemplateId);
    }

    /// <param name="offset">The part of the item that would cover this cell.</param>
    /// <returns>False if the item would replace one that cannot leave the deck.</returns>
    public bool CanMakeRoom(BaseItem item, Vector2Int offset) => ReplacedBy(item, offset).All(placed => placed.CanLeaveDeck);

    IEnumerable<BaseItem> ReplacedBy(BaseItem item, Vector2Int offset)
    {
        var replacesAll = item.EquipmentModel.IsCaptainUnit || item.TargetLayer != Crew && LeavesNoCrewPlace(item, offset);
        return (replacesAll ? items : [items[item.TargetLayer]]).OfType<BaseItem>();
    }

    /// <summary>Places a dropped item. Items below it on the same layer are removed.</summary>
    public void OnDrop(BaseItem item)
    {
        if (IsActive && CanEquipItem(item, allowReplace: true)) EquipItem(item);
        customOnDropAction?.Invoke(Object, item.Object);
    }

    public void SetCustomOnDropAction(Action<SceneObject, SceneObject?> action) => customOnDropAction = action;
    public void RemoveCustomOnDropAction() => customOnDropAction = null;

    /// <summary>A captain shares his cell with nothing.</summary>
    public void EquipItem(BaseItem item)
    {
        foreach (var slot in CoveredBy(item).ToArray())
            if (item.EquipmentModel.IsCaptainUnit) slot.UnequipAllItems();
            else slot.UnequipItemFromLayer(item.TargetLayer);
        foreach (var slot in CoveredBy(item)) slot.Data!.SetItem(item.TargetLayer, item.EquipmentModel);
        Enter(item);
        item.Equip();
    }

    /// <summary>Shows an item that is already on the ship.</summary>
    public void ShowEquipedItem(BaseItem item) => Enter(item);

    void Enter(BaseItem item)
    {
        foreach (var slot in CoveredBy(item)) slot.items[item.TargetLayer] = item;
        item.SetSlot(this);
        AfterItemEquip(item);
        item.StandOn(this);
        UpdateBackground();
    }

    /// <summary>Sailors make room for an item, or are blocked if it leaves no place for them.</summary>
    void AfterItemEquip(BaseItem item)
    {
        if (item.TargetLayer == Crew)
        {
            if (HasCaptain) SetCrewLayerPosition(CrewEquipmentOffset.Center);
            return;
        }
        foreach (var offset in item.SlotOffsets)
        {
            if (grid.GetSlot(Coords + offset) is not { } slot) continue;
            var side = SideHelper.FromEquipSlotOffset(offset);
            slot.SetCrewLayerPosition(item.EquipmentModel.settings is { } settings && settings.TryGetCrewOffset(side, out var wanted)
                ? wanted : defaultCrewLayerOffset);
            if (LeavesNoCrewPlace(item, offset)) slot.DisableCrewLayer();
            if (item is WeaponItem) slot.gridSlotBackground.Setup(slot.Coords, item.GetOccupiedSlots());
        }
    }

    static bool LeavesNoCrewPlace(BaseItem item, Vector2Int offset) => item.EquipmentModel.BlockCrewLayer
        || item.EquipmentModel is Weapon { settings: WeaponSettings places } && !places.TryGetCrewPoint(SideHelper.FromEquipSlotOffset(offset), out _);

    public void RemoveItem(BaseItem item)
    {
        foreach (var slot in CoveredBy(item))
        {
            slot.items[item.TargetLayer] = null;
            slot.Data!.RemoveItem(item.TargetLayer);
            if (item.TargetLayer == Crew) continue;
            slot.isCrewLayerBlocked = false;
            slot.gridSlotBackground.Clear();
            slot.SetCrewLayerPosition(defaultCrewLayerOffset);
        }
    }

    public void UnequipItemFromLayer(int layer)
    {
        if (items[layer] is not { } item) return;
        item.UnEquip();
        item.Object.Destroy();
    }

    public void UnequipAllItems()
    {
        for (var layer = 0; layer < items.Length; layer++) UnequipItemFromLayer(layer);
    }

    void DisableCrewLayer()
    {
        UnequipItemFromLayer(Crew);
        isCrewLayerBlocked = true;
    }

    void SetCrewLayerPosition(CrewEquipmentOffset offset)
    {
        CrewPlace = HasCaptain ? default : CrewEquipmentOffsetHelper.ToOffsetVector(offset) * (crewLayerOffsets * grid.Plane.cell);
        items[Crew]?.StandOn(this);
    }

    // ---- appearance

    void OnLayerChanged(object? layer)
    {
        activeLayer = layer as int? ?? -1;
        UpdateBackground();
    }

    /// <summary>A cell counts as free if the selected item would replace nothing there; if none is selected, if it is empty.</summary>
    void UpdateBackground() => freeMark.Active = IsActive && activeLayer switch
    {
        Crew => items[Crew] == null && !isCrewLayerBlocked,
        1 => items[1] == null && !HasCaptain,
        _ => !IsAnyItemInSlot,
    };

    public void ShowAsUpgrade(int selectedUpgrade)
    {
        upgradeSelectedBackground.Active = Data?.requiredUpgrade == selectedUpgrade;
        upgradeLockedBackground.Active = !upgradeSelectedBackground.Active;
        upgradeEquipmentBackground.Active = freeMark.Active = false;
    }

    public void ShowAsPossibleUpgrade()
    {
        upgradeEquipmentBackground.Active = true;
        upgradeSelectedBackground.Active = upgradeLockedBackground.Active = freeMark.Active = false;
    }

    public void HideAsUpgrade()
    {
        upgradeSelectedBackground.Active = upgradeLockedBackground.Active = upgradeEquipmentBackground.Active = false;
        UpdateBackground();
    }

    public void ActivateSlot()
    {
        IsActive = true;
        HideAsUpgrade();
    }

    /// <summary>Lets a newly built cell fall onto the deck and shine there.</summary>
    public void Fall(float delay)
    {
        if (marks != null && newPlanks != null) Run(Falling(marks, newPlanks, delay));
    }

    IEnumerator<Wait> Falling(SceneObject marks, Model planks, float delay)
    {
        var gold = planks.Colour;
        marks.Active = false;
        yield return Wait.Seconds(delay);
        marks.Active = planks.Object.Active = true;
        // The layout puts what has just appeared on the deck, where it would be seen for one frame before it falls.
        World.Ui.Settle();
        yield return Tween(FallHeight, 0, FallSeconds, height => marks.Position = new(0, 0, -height)).Ease(Ease.InQuad).Sparing();
        dust?.Play();
        yield return Wait.Seconds(MusicAt - delay - FallSeconds);
        sparks?.Play();
        yield return Tween(1, 0, ShineSeconds, left => planks.Colour = gold with { A = (byte)(gold.A * left) }).Ease(Ease.InQuad);
        planks.Object.Active = false;
        planks.Colour = gold;
    }

    public void DeactivateSlot()
    {
        IsActive = false;
        HideAsUpgrade();
    }
}
