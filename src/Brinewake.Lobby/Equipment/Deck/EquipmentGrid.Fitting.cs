namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>Fits a deck that is shown flat on the screen into the available space.</summary>
public sealed partial class EquipmentGrid
{
    /// <summary>Number of rows and columns from the first to the last unlocked cell.</summary>
    public int ItemsInRowCount { get; private set; }
    public int ItemsInColumnCount { get; private set; }
    Vector2 Room => Object.Parent!.Rect!.Size;

    public Vector2 CalcGridSize() => new Vector2(Rect.Width, Rect.Height) * new Vector2(Object.Scale.X, Object.Scale.Y);

    /// <summary>Only reduces the size.</summary>
    public void AlignToParent()
    {
        var fit = Room / CalcGridSize();
        if (Math.Min(fit.X, fit.Y) is var scale and < 1) Object.Scale = new(scale, scale, 1);
    }

    public (Vector2Int Min, Vector2Int Max) CalcUsedGridLimits()
    {
        var used = slots.FindAll(slot => slot.IsActive);
        if (used.Count == 0) return (new(1000, 1000), new(-1000, -1000));
        return (new(used.Min(slot => slot.Coords.x), used.Min(slot => slot.Coords.y)),
            new(used.Max(slot => slot.Coords.x), used.Max(slot => slot.Coords.y)));
    }

    /// <summary>For a deck shown upright: scales her length to the available height and centres the unlocked cells.</summary>
    public void AlignToParentByUsedSize()
    {
        var (min, max) = CalcUsedGridLimits();
        (ItemsInRowCount, ItemsInColumnCount) = (max.x - min.x + 1, max.y - min.y + 1);
        var (length, width) = (Plane.cell * ItemsInColumnCount, Plane.cell * ItemsInRowCount);
        var scale = Room.Y < length || Room.X < width ? Math.Min(Room.X / width, Room.Y / length) : 1;
        Object.Scale = new(scale, scale, 1);
        if (!IsEven()) SetupGridOffset((min, max), half: true);
    }

    public bool IsEven() => CalcUsedGridLimits() is var (min, max) && (max.y - min.y) % 2 != 0;

    public void SetupGridOffset((Vector2Int Min, Vector2Int Max) gridLimits, bool half)
    {
        var (before, behind) = (gridLimits.Min.y, ColumnsCount - 1 - gridLimits.Max.y);
        if (before != behind) Rect.Offset = new(0, Math.Sign(before - behind) * Plane.cell * Object.Scale.Y / (half ? 2 : 1));
    }

    /// <summary>Gives the cells of both ships the same size, and aligns them.</summary>
    public void RescaleGrid(EquipmentGrid opponentGrid)
    {
        if (Object.Scale.X > opponentGrid.Object.Scale.X) Object.Scale = opponentGrid.Object.Scale;
        if (ItemsInColumnCount >= opponentGrid.ItemsInColumnCount || IsEven() == opponentGrid.IsEven()) return;
        if (IsEven()) Rect.Offset = new(0, Plane.cell * Object.Scale.Y / 2);
        else SetupGridOffset(CalcUsedGridLimits(), half: false);
    }
}
