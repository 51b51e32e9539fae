namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>
/// The cells of a deck on the ship's model, with the views of all items there. It belongs to a surface in the 3D world and uses world units.
/// </summary>
public sealed partial class EquipmentGrid : Component
{
    /// <summary>The time between two blows of the hammer in the sound of an upgrade.</summary>
    const float BlowSeconds = 0.17f;

    readonly List<EquipmentSlot> slots = [];
    readonly List<EquipmentEquipZone> interactiveZones = [];
    IAudioService? audioPlayer;
    EquipmentPaletteSettings? palette;

    public required Template<EquipmentSlot> slotPrefab;
    public required Template<EquipmentEquipZone> interactiveZonePrefab;
    public required SceneObject slotsGrid, interactiveGrid;
    /// <summary>Crew are drawn in front of items.</summary>
    public required SceneObject itemsLayer, crewLayer;

    public DeckPlane Plane { get; private set; }
    public bool IsPlayer { get; private set; }
    public GridAxesType GridAxes { get; private set; }
    public int RowsCount => Plane.size.x;
    public int ColumnsCount => Plane.size.y;
    public IReadOnlyList<EquipmentSlot> Slots => slots;
    public SceneObject GetLayer(int layerIndex) => layerIndex == 0 ? crewLayer : itemsLayer;
    /// <summary>Every item on the deck, without duplicates.</summary>
    public IEnumerable<BaseItem> Items => slots.SelectMany(slot => slot.Items.OfType<BaseItem>()).Distinct();

    void Construct(IAudioService? audioPlayer) => this.audioPlayer = audioPlayer;

    // ---- building

    /// <param name="upgrades">The hull upgrades already bought; null unlocks all cells.</param>
    public void Init(Vector2Int size, IEnumerable<Slot> slotsData, ICollection<int>? upgrades, bool isPlayer, float cellSize,
        GridAxesType gridAxes = GridAxesType.None)
    {
        Disable();
        slotsGrid.Active = true;
        (Plane, IsPlayer, GridAxes) = (new(size, cellSize), isPlayer, gridAxes);
        Object.Angles = gridAxes switch { GridAxesType.LookToRight => new(0, 0, -90), GridAxesType.LookToLeft => new(0, 180, -90), _ => default };
        (Rect.Width, Rect.Height) = (size.y * cellSize, size.x * cellSize);
        var known = slotsData.ToDictionary(slot => slot.coords);
        for (var x = 0; x < size.x; x++)
            for (var y = 0; y < size.y; y++) AddSlot(new(x, y), known.GetValueOrDefault(new(x, y)), upgrades);
    }

    void AddSlot(Vector2Int coords, Slot? data, ICollection<int>? upgrades)
    {
        var slot = slotPrefab.Copy(slotsGrid);
        Put(slot.Rect, Plane.PlaceOf(coords));
        // An enemy's hull upgrades are not known, so all of his cells count as unlocked.
        var isOpen = data != null && (upgrades == null || data.requiredUpgrade == 0 || upgrades.Contains(data.requiredUpgrade) || data.ship.IsEnemy);
        slot.Init(this, coords, data, isOpen);
        if (!isOpen && slot.IsUpgradeble) slot.ShowAsPossibleUpgrade();
        slots.Add(slot);
    }

    void Put(Rect rect, Vector2 place) =>
        (rect.Place, rect.Width, rect.Height, rect.Offset) = (new(new(0.5f), new(0.5f)), Plane.cell, Plane.cell, place);

    /// <summary>Lets the player place items. Without it the deck can only be viewed.</summary>
    public void SetEquipmentPaletteForAllSlots(EquipmentPaletteSettings equipmentPaletteSettings)
    {
        palette = equipmentPaletteSettings;
        if (interactiveZones.Count > 0) return;
        for (var x = 0; x <= RowsCount; x++)
            for (var y = 0; y <= ColumnsCount; y++) AddZone(new(x, y));
    }

    void AddZone(Vector2Int coords)
    {
        if (!Neighbours(coords).Any(cell => GetSlot(cell) is { IsActive: true } or { IsUpgradeble: true })) return;
        var zone = interactiveZonePrefab.Copy(interactiveGrid);
        Put(zone.Rect, Plane.Corner(coords.x, coords.y));
        zone.Init(this, coords, palette!);
        interactiveZones.Add(zone);
    }

    static Vector2Int[] Neighbours(Vector2Int corner) =>
        [corner, new(corner.x - 1, corner.y), new(corner.x, corner.y - 1), new(corner.x - 1, corner.y - 1)];

    public void Disable()
    {
        foreach (var container in new[] { crewLayer, itemsLayer, slotsGrid, interactiveGrid }) container.DestroyChildren();
        slots.Clear();
        interactiveZones.Clear();
    }

    // ---- cells

    public bool CoordsInside(Vector2Int coords) => coords.x >= 0 && coords.y >= 0 && coords.x < RowsCount && coords.y < ColumnsCount;
    public EquipmentSlot? GetSlot(Vector2Int coords) => CoordsInside(coords) ? slots[coords.x * ColumnsCount + coords.y] : null;

    public EquipmentSlot? GetCaptainSlot() => slots.Find(slot => slot.HasCaptain);

    /// <summary>The point on the deck under the pointer, with an optional offset so that a finger does not hide the item.</summary>
    public Vector2 PlaceUnder(Pointer pointer)
    {
        var surface = Object.FindAbove<Surface>()!;
        var seen = surface.FromScreen(pointer.Position + new Vector2(0, World.Ui.Screen.Y * GameParameters.equipmentCursorOffsetY)) ?? default;
        var place = Object.ToLocal(Vector3.Transform(seen, surface.Object.ToWorld));
        return new(place.X, place.Y);
    }

    /// <summary>Whether the pointer is over the deck and not over a panel in front of it.</summary>
    public bool IsUnder(Pointer pointer) => World.Ui.Hit(pointer.Position) is not { } hit || hit.FindAbove<Surface>() == Object.FindAbove<Surface>();

    /// <summary>The cell that an item dropped here would take, if it is unlocked or can be unlocked by an upgrade.</summary>
    public EquipmentSlot? FindTarget(Vector2 place, Shape shape) =>
        Plane.AnchorAt(place, shape) is { } anchor && GetSlot(anchor) is { } slot && (slot.IsActive || slot.IsUpgradeble) ? slot : null;

    /// <param name="slot">Null for the first where the item replaces no other.</param>
    public void PlaceNew(IEquipmentItem card, EquipmentSlot? slot = null)
    {
        var item = card.InstantiateItem();
        slot ??= slots.Find(free => free.CanEquipItem(item, allowReplace: false));
        if (slot?.CanEquipItem(item, allowReplace: true) == true)
        {
            slot.EquipItem(item);
            item.Land();
            slot.CallTutorialClickAction();
            return;
        }
        item.Object.Destroy();
        audioPlayer?.Play("action_denial");
    }

    /// <summary>Shows an item that is already on the ship.</summary>
    public void DisplayItem(BaseItem item, Vector2Int slotCoords)
    {
        if (GetSlot(slotCoords) is { } slot && (slot.IsActive || slot.LockedForEquip)) slot.ShowEquipedItem(item);
        else throw new InvalidOperationException($"Слот с координатами {slotCoords} отсутствует или неактивен.");
    }

    public void SetAvailableForChangeItems(bool value)
    {
        foreach (var item in Items) item.SetAvailableForChange(value);
    }

    // ---- feedback while dragging

    public void OnPointerEnterSlot(Vector2Int coords, BaseItem item)
    {
        // The tutorial may require another place.
        var isWanted = GetSlot(coords)?.SlotIsAvailable(item.TemplateId) != false;
        foreach (var offset in item.SlotOffsets)
        {
            var (side, slot) = (SideHelper.FromEquipSlotOffset(offset), GetSlot(coords + offset));
            if (!isWanted || slot is not { IsActive: true, HasCaptain: false } || !slot.CanMakeRoom(item, offset))
                item.HighlightCanNotBeEquiped(side);
            else if (item.TargetLayer != 0 && slot.IsNotCrewItemInSlot) item.SetIntersectionHighlight(side);
            else if (item.TargetLayer == 0 && slot.BlockedFor(item)) item.HighlightCanNotBeEquiped(side);
            else item.SetAvailableHighlight(side);
        }
    }

    public void OnPointerExitSlot(Vector2Int coords, BaseItem item) => item.SetNotAvailableHighlight();

    // ---- hull upgrades

    public void ShowUpgradeSlots() => HighlightUpgradeSlots(-1);

    public void HighlightUpgradeSlots(int upgrade)
    {
        foreach (var slot in slots)
            if (slot is { Data: not null, LockedForEquip: false })
                if (slot.IsActive && slot.Data.requiredUpgrade != upgrade) slot.HideAsUpgrade();
                else slot.ShowAsUpgrade(upgrade);
    }

    IEnumerable<EquipmentSlot> SlotsOf(int upgrade) => slots.Where(slot => slot.Data?.requiredUpgrade == upgrade);

    public void ShowUpgradedSlots(int upgrade)
    {
        foreach (var slot in SlotsOf(upgrade)) slot.ShowAsUpgrade(upgrade);
    }

    public void ShowUpgradedSlotsForEquipment(int upgrade)
    {
        foreach (var slot in SlotsOf(upgrade)) slot.ShowAsPossibleUpgrade();
    }

    public void ActivateUpgradeSlot(int upgrade)
    {
        foreach (var (index, slot) in SlotsOf(upgrade).Index())
        {
            slot.ActivateSlot();
            slot.Fall(index * BlowSeconds);
        }
    }

    /// <summary>Items on these cells are removed from the deck.</summary>
    public void DeactivateUpgradeSlot(int upgrade)
    {
        foreach (var slot in SlotsOf(upgrade))
        {
            slot.UnequipAllItems();
            slot.DeactivateSlot();
        }
    }
}
