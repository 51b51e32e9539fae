/*
 * Tracks which item covers which cell of a deck while it is filled, and answers where another item
 * fits. An item is recorded twice: grid holds it in every cell it covers, on its layer, and map
 * holds its id just at the cell in which it was placed. SetItemInSlot and RemoveItem change grid,
 * map and weight together. SetItemInSlot checks nothing, so callers first ask FindSuitableSlots or
 * CanBeEquipedInSlot. In coordinates x is the row and y the column.
 */
namespace Brinewake.Core.Builds.Generator;

/// <summary>
/// A deck while it is being filled. Row 0 faces the enemy, so a gun that shoots straight needs the rows in front of it free of guns.
/// </summary>
public sealed class SimplifiedEquipmentModel
{
    const int Layers = 2;

    readonly Vector2Int gridSize;
    /// <summary>
    /// True for the cells that come from GetSlotsForEnemies; IsFree treats the others as taken.
    /// </summary>
    readonly bool[,] isOpen;
    readonly AbstractEquipmentTemplate?[,,] grid;
    readonly List<ShipSlotInfo> map = [];
    readonly float maxWeight;
    float equipmentWeight;

    public SimplifiedEquipmentModel(ShipTemplate ship)
    {
        (gridSize, maxWeight, SlotsCount) = (ship.gridSize, ship.maxWeight, ship.slots.Length);
        isOpen = new bool[gridSize.x, gridSize.y];
        grid = new AbstractEquipmentTemplate?[gridSize.x, gridSize.y, Layers];
        foreach (var slot in ship.GetSlotsForEnemies()) isOpen[slot.coords.x, slot.coords.y] = true;
    }

    public int SlotsCount { get; }
    public List<ShipSlotInfo> Map => map;
    public Vector2Int GridSize => gridSize;
    public float WeightRatio => equipmentWeight / maxWeight;
    public float RemainingWeight => maxWeight - equipmentWeight;

    static int WeaponLayer => WeaponTemplateList.First().TargetLayer;
    static int CrewLayer => CrewTemplateList.First().TargetLayer;

    bool Contains(Vector2Int cell) => cell.x >= 0 && cell.y >= 0 && cell.x < gridSize.x && cell.y < gridSize.y;
    bool IsFree(Vector2Int cell, int layer) => Contains(cell) && isOpen[cell.x, cell.y] && grid[cell.x, cell.y, layer] == null;
    static IEnumerable<Vector2Int> CellsOf(AbstractEquipmentTemplate item, Vector2Int at) =>
        ShapeHelper.ToEquipSlotOffsets(item.shape).Select(offset => at + offset);

    public AbstractEquipmentTemplate? GetItemInSlot(int row, int column, int layer) => Contains(new(row, column)) ? grid[row, column, layer] : null;
    public string? GetItemIdInSlot(int row, int column, int layer) => GetItemInSlot(row, column, layer)?.id;

    public void SetItemInSlot(AbstractEquipmentTemplate item, Vector2Int at)
    {
        Cover(item, at, item);
        var slot = map.Find(slot => slot.Coords == at);
        if (slot == null) map.Add(slot = new ShipSlotInfo(at, new string?[Layers]));
        slot.Additem(item.TargetLayer, item.id);
        equipmentWeight += item.weight;
    }

    /// <param name="at">The cell in which the item was placed.</param>
    public void RemoveItem(Vector2Int at, int layer)
    {
        // An empty cell is left alone. The item has to be read here, before Cover clears the cells
        // that name it.
        if (grid[at.x, at.y, layer] is not { } item) return;
        Cover(item, at, null);
        var slot = map.Find(slot => slot.Coords == at)!;
        slot.RemoveItem(layer);
        if (slot.IsEmpty) map.Remove(slot);
        equipmentWeight -= item.weight;
    }

    void Cover(AbstractEquipmentTemplate item, Vector2Int at, AbstractEquipmentTemplate? with)
    {
        foreach (var cell in CellsOf(item, at)) grid[cell.x, cell.y, item.TargetLayer] = with;
    }

    /// <summary>The number of cells under guns, each of which needs a sailor.</summary>
    public int GetCannonsCount() => Count(cell => grid[cell.x, cell.y, WeaponLayer] is WeaponTemplate);
    public int GetEmptySlotsCount(int layer) => Count(cell => IsFree(cell, layer));
    int Count(Func<Vector2Int, bool> isCounted) => Cells(0, gridSize.x).Count(isCounted);

    IEnumerable<Vector2Int> Cells(int fromRow, int toRow)
    {
        for (var row = fromRow; row < toRow; row++)
            for (var column = 0; column < gridSize.y; column++) yield return new(row, column);
    }

    public WeaponTemplate? RemoveRandomCannon()
    {
        var layer = WeaponLayer;
        // map lists a gun once, at its placement cell, which RemoveItem needs. Picking from grid
        // could hit another of its cells and would favour large guns.
        if (Utils.Random(map.Where(slot => WeaponTemplateList.Contains(slot.Item(layer)))) is not { } slot) return null;
        var weapon = WeaponTemplateList.Get(slot.Item(layer)!);
        RemoveItem(slot.Coords, layer);
        return weapon;
    }

    public List<Vector2Int> FindSuitableSlots(AbstractEquipmentTemplate item, bool checkWeight)
    {
        if (checkWeight && RemainingWeight < item.weight) return [];
        // A zone whose minRow equals maxRow holds no rows, as maxRow is excluded, so the item may
        // then go anywhere. GetZone rounds up the last value it passes to RowsRange.Of: 7 rows
        // with a size of 3 give (7 + 2) / 3 = 3.
        var rows = GetZone(item) is { } zone && zone.minRow != zone.maxRow ? zone : new RowsRange(0, gridSize.x);
        var shape = ShapeHelper.ToEquipSlotOffsets(item.shape);
        return [.. Cells(rows.minRow, rows.maxRow).Where(cell => CanBeEquipedInSlot(item, shape, cell))];
    }

    /// <summary>Null for items that may stand anywhere.</summary>
    RowsRange? GetZone(AbstractEquipmentTemplate item) => !EquipLimitSettingsList.TryGetValue(item.id, out var limit)
        ? null
        : RowsRange.Of(limit.position, gridSize, (gridSize.x + limit.size - 1) / limit.size);

    public bool CanBeEquipedInSlot(AbstractEquipmentTemplate item, Vector2Int at) =>
        CanBeEquipedInSlot(item, ShapeHelper.ToEquipSlotOffsets(item.shape), at);

    bool CanBeEquipedInSlot(AbstractEquipmentTemplate item, Vector2Int[] shape, Vector2Int at)
    {
        foreach (var offset in shape)
            if (!IsFree(at + offset, item.TargetLayer)) return false;
        // One test per column is enough: DistinctBy keeps the first offset in each column, and
        // HasClearColumn walks through the whole column.
        return item is not WeaponTemplate weapon || shape.DistinctBy(offset => offset.y).All(offset => HasClearColumn(weapon, at + offset));
    }

    bool HasClearColumn(WeaponTemplate weapon, Vector2Int front)
    {
        // Of two guns in a column, the one further back must not shoot straight. A new gun at row
        // 3 behind one at row 1 is refused if the new one shoots straight; a new gun at row 1 is
        // refused if the one at row 3 does.
        for (var row = 0; row < gridSize.x; row++)
            if (GetItemInSlot(row, front.y, weapon.TargetLayer) is WeaponTemplate other && CantBeBlocked(row < front.x ? weapon : other))
                return false;
        return true;
    }

    public static bool CantBeBlocked(WeaponTemplate weapon) => AttackPatternHelper.IsStraight(weapon.attackPattern);

    /// <summary>Moves a sailor who stands in the rows reserved for a shield.</summary>
    public void TryMoveCrewFromTemplateZone(Vector2Int at, AbstractEquipmentTemplate shield)
    {
        if (GetZone(shield) is not { } zone || GetItemInSlot(at.x, at.y, CrewLayer) is not CrewTemplate sailor) return;
        // The search runs before the sailor is taken off, so he keeps his place if no cell outside
        // the zone is found. The cell in at is not compared with the zone, so callers pass one
        // inside it.
        var elsewhere = FindSuitableSlots(sailor, true).FindAll(cell => !zone.Contains(cell.x));
        if (elsewhere.Count == 0) return;
        RemoveItem(at, CrewLayer);
        SetItemInSlot(sailor, Utils.Random(elsewhere));
    }
}
