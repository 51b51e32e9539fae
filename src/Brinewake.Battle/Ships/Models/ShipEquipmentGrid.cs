/*
 * Builds an object for each slot of a deck and mirrors the layout according to the ship's side.
 * Init must come first: it empties the container, stores side and size, and only then creates the
 * cells, whose positions depend on both. Later callers find a cell's object by its coordinates or
 * ask for the corners of the whole grid.
 */
namespace Brinewake.Battle.Ships.Models;

/// <summary>The deck's grid: one object per slot, to which the item models are attached.</summary>
public sealed class ShipEquipmentGrid : Component
{
    public enum GridRotation { LeftShip, RightShip }
    public readonly record struct CellInfo(Vector3 position, Vector2Int coords, SceneObject obj);

    public float alignOffset, rotationOffset;
    public GridRotation gridRotation;
    public float cellSize = 0.5f, itemScale = 1;
    public required SceneObject itemsContainer;
    public SceneObject? decorContainer;

    CellInfo[] cells = [];
    Vector2Int gridSize;
    readonly Vector3[] worldCorners = new Vector3[4];

    public float CellSize => cellSize;
    /// <summary>
    /// The size's y counts columns and its x rows, and a slot's coordinates follow the same order.
    /// </summary>
    public int ColumnsCount => gridSize.y;
    public int RowsCount => gridSize.x;
    public GridRotation Align => gridRotation;
    public float AlignOffset => alignOffset;
    /// <summary>
    /// The sign that mirrors the grid's X offset, its extra yaw, the decor and the order of rows.
    /// </summary>
    float Side => gridRotation == GridRotation.LeftShip ? 1 : -1;

    public void Init(IEnumerable<EquipSlotData> slots, Vector2Int gridSize, bool isLeftShipGrid)
    {
        itemsContainer.DestroyChildren();
        gridRotation = isLeftShipGrid ? GridRotation.LeftShip : GridRotation.RightShip;
        this.gridSize = gridSize;
        Object.Position = Object.Position with { X = Side * alignOffset };
        Object.Rotation = Turning.FromYaw(90 + Side * rotationOffset);
        if (decorContainer != null) decorContainer.Scale = new(1, 1, Side);
        cells = [.. slots.Select(slot => CreateCell(slot.coords))];
    }

    CellInfo CreateCell(Vector2Int coords)
    {
        var cell = new SceneObject(World, $"Slot_{coords.x}_{coords.y}", itemsContainer)
        {
            Position = CalcCellPosition(coords),
            Scale = new(itemScale),
        };
        return new(cell.Position, coords, cell);
    }

    /// <summary>
    /// Centres the grid on the container's origin. With a cell size of 0.5, four columns lie at X
    /// -0.75, -0.25, 0.25 and 0.75. Three rows run from Z 0.5 to -0.5 on the left ship and the
    /// other way on the right one.
    /// </summary>
    public Vector3 CalcCellPosition(Vector2Int coords) =>
        cellSize / 2 * new Vector3(2 * coords.y + 1 - ColumnsCount, 0, Side * (RowsCount - 2 * coords.x - 1));

    public SceneObject GetCellTransform(Vector2Int coords)
    {
        foreach (var cell in cells) if (cell.coords == coords) return cell.obj;
        throw new InvalidOperationException($"There is no slot {coords.x}, {coords.y}");
    }

    /// <summary>
    /// Each call refills and returns the same array, so a caller that keeps the corners must copy
    /// them.
    /// </summary>
    public Vector3[] GetWorldCorners()
    {
        var (middle, right, ahead) = (Object.WorldPosition, cellSize * ColumnsCount / 2 * Object.Right, cellSize * RowsCount / 2 * Object.Forward);
        worldCorners[0] = middle + right + ahead;
        worldCorners[1] = middle + right - ahead;
        worldCorners[2] = middle - right - ahead;
        worldCorners[3] = middle - right + ahead;
        return worldCorners;
    }
}
