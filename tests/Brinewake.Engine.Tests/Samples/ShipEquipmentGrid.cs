/*
 * Lays out a ship's equipment cells around the middle of their container, mirrored by side, and
 * finds them again by row and column.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ShipEquipmentGrid : Component
{
    public required SceneObject ItemsContainer, DecorContainer;
    public float CellSize = 0.5f, AlignOffset, RotationOffset;
    readonly Dictionary<(int, int), SceneObject> cells = [];

    public void Init(IEnumerable<(int Row, int Column)> slots, int rows, int columns, bool left)
    {
        ItemsContainer.DestroyChildren();
        cells.Clear();
        var side = left ? 1 : -1;
        Object.Position = Object.Position with { X = side * AlignOffset };
        Object.Angles = new(0, 90 + side * RotationOffset, 0);
        DecorContainer.Scale = new(1, 1, side);
        // With 4 columns and a CellSize of 0.5, X runs -0.75, -0.25, 0.25, 0.75.
        foreach (var (row, column) in slots)
            cells[(row, column)] = new SceneObject(World, $"Slot_{row}_{column}", ItemsContainer)
            { Position = new(CellSize / 2 * (2 * column + 1 - columns), 0, side * CellSize / 2 * (rows - 2 * row - 1)) };
    }
    /// <summary>
    /// Throws KeyNotFoundException for a cell that Init was not given.
    /// </summary>
    public SceneObject Cell(int row, int column) => cells[(row, column)];
}
