namespace Brinewake.Lobby.Items;

/// <summary>A small diagram of cells: the shape of an item, or a deck. It adapts its size to them.</summary>
public sealed class ItemUIGrid : Component
{
    readonly List<ItemUISlot> itemUISlots = [];

    public required Template<ItemUISlot> slotPrefab;
    public float cell = 12, gap = 2;
    /// <summary>Adds empty cells around a single row or column, so that its size can be recognised.</summary>
    public bool showEmptySlots = true;

    public void Init(Shape itemShape)
    {
        var offsets = ShapeHelper.ToEquipSlotOffsets(itemShape);
        var (min, max) = CalcOffsetsBorders(offsets);
        if (showEmptySlots) (min, max) = AddEmptySlots(min, max);
        Draw(min, max, at => (offsets.Contains(at), false));
    }

    /// <param name="showUpgradeSlots">Whether to show the whole deck, with cells that need an upgrade in a paler colour, instead of only the unlocked
    /// part.</param>
    public void Init(ShipTemplate shipTemplate, bool showUpgradeSlots)
    {
        var upgrades = showUpgradeSlots ? null : UserProfile.Instance.GetShipUpgrades(shipTemplate.id);
        var (min, max) = shipTemplate.CalcUsedGridLimits(upgrades);
        Draw(min, max, at =>
        {
            var slot = shipTemplate.GetSlot(at.x, at.y);
            var isActive = slot is { LockedForEquip: false } && (!slot.IsUpgradeSlot || upgrades?.Contains(slot.requiredUpgrade) != false);
            return (isActive, isActive && !UserProfile.Instance.HasShipUpgrade(shipTemplate.id, slot!.requiredUpgrade));
        });
    }

    void Draw(Vector2Int min, Vector2Int max, Func<Vector2Int, (bool IsActive, bool IsUpgrade)> lookOf)
    {
        foreach (var slot in itemUISlots) slot.Object.Destroy();
        itemUISlots.Clear();
        Object.Scale = Vector3.One;
        (Rect.Width, Rect.Height) = ((max.y - min.y + 1) * (cell + gap) - gap, (max.x - min.x + 1) * (cell + gap) - gap);
        for (var x = min.x; x <= max.x; x++)
            for (var y = min.y; y <= max.y; y++)
            {
                var (isActive, isUpgrade) = lookOf(new(x, y));
                AddSlot(new(x - min.x, y - min.y)).Init(isActive, isUpgrade);
            }
    }

    ItemUISlot AddSlot(Vector2Int at)
    {
        var slot = slotPrefab.Copy(Object);
        var rect = slot.Rect;
        (rect.Place, rect.Width, rect.Height, rect.Offset) = (Place.Parse("left top", null), cell, cell, (cell + gap) * DeckPlane.Step(at));
        itemUISlots.Add(slot);
        return slot;
    }

    /// <summary>Scales the diagram down to fit its frame, then shrinks the frame to the diagram.</summary>
    public void AlignToParent()
    {
        var frame = Object.Parent!.Rect!;
        Object.Scale = new(Math.Clamp(RoomIn(frame), 0, 1));
        Rect.Offset = Vector2.Zero;
        (frame.Width, frame.Height) = (Rect.Width * Object.Scale.X, Rect.Height * Object.Scale.X);
    }

    /// <summary>Scales the diagram up or down to fill the frame.</summary>
    public void ScaleGridToParent()
    {
        Object.Scale = new(RoomIn(Object.Parent!.Rect!));
        Rect.Offset = Vector2.Zero;
    }

    float RoomIn(Rect frame) => Math.Min(frame.Size.X / Rect.Width, frame.Size.Y / Rect.Height);

    public void SetGrayscale(bool value)
    {
        foreach (var slot in itemUISlots) slot.SetGrayscaleForOrdinary(value);
    }

    public static (Vector2Int Min, Vector2Int Max) CalcOffsetsBorders(Vector2Int[] offsets) =>
        (new(offsets.Min(o => o.x), offsets.Min(o => o.y)), new(offsets.Max(o => o.x), offsets.Max(o => o.y)));

    public static (Vector2Int Min, Vector2Int Max) AddEmptySlots(Vector2Int min, Vector2Int max)
    {
        if (min.y == max.y) min = min with { y = -1 };
        max = max with { y = Math.Max(max.y, 0) };
        if (min.x == max.x) min = min with { x = max.x - 1 };
        return (min, max);
    }
}
