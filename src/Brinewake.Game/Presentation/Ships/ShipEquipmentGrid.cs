namespace Brinewake.Presentation.Ships;

/// <summary>The deck as places: one object for each slot, under which the item models stand.</summary>
public sealed class ShipEquipmentGrid : Component
{
    public float alignOffset, rotationOffset;
    public GridRotation gridRotation;
    public float cellSize = 0.5f;
    public required SceneObject itemsContainer;
    public SceneObject? decorContainer;

    public float CellSize => cellSize;
    public int ColumnsCount { get; private set; }
    public int RowsCount { get; private set; }
    public GridRotation Align => gridRotation;
    public float AlignOffset => alignOffset;
}
