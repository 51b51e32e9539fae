namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>
/// Geometry of a deck: positions are measured from its centre, with x along the hull and y towards the enemy; cells are counted from the enemy's side
/// (row) and from the bow (column). It determines where a dropped item is placed.
/// </summary>
public readonly record struct DeckPlane(Vector2Int size, float cell)
{
    [Shared("never changes")]
    static readonly HashSet<Shape> placeable =
        [Shape.Square, Shape.Square2, Shape.LineHorizontal, Shape.LineVertical, Shape.LineHorizontal3, Shape.LineVertical3,
            Shape.TShapeNorth, Shape.TShapeSouth];

    public static bool CanPlace(Shape shape) => placeable.Contains(shape);

    /// <summary>The centre of a cell.</summary>
    public Vector2 PlaceOf(Vector2Int coords) => Corner(coords.x, coords.y) + new Vector2(cell, -cell) / 2;

    /// <summary>The corner where four cells meet; the given cell lies south-east of it.</summary>
    public Vector2 Corner(int row, int column) => cell * new Vector2(column - size.y / 2f, size.x / 2f - row);

    public static Vector2 Step(Vector2Int offset) => new(offset.y, -offset.x);

    /// <summary>
    /// The slot for an item dropped here. An item two cells long lies across the nearest border between cells, any other takes the cell under the
    /// pointer. An item may extend beyond the deck; more than half a cell outside, the result is null.
    /// </summary>
    public Vector2Int? AnchorAt(Vector2 place, Shape shape)
    {
        var (row, column) = (size.x / 2f - place.Y / cell, size.y / 2f + place.X / cell);
        if (row < -0.5f || column < -0.5f || row > size.x + 0.5f || column > size.y + 0.5f || !CanPlace(shape)) return null;
        var acrossRows = shape is Shape.LineVertical or Shape.TShapeSouth or Shape.Square2;
        var acrossColumns = shape is Shape.LineHorizontal or Shape.Square2;
        return new(acrossRows ? Nearest(row) - 1 : (int)MathF.Floor(row), acrossColumns ? Nearest(column) - 1 : (int)MathF.Floor(column));
    }

    static int Nearest(float line) => (int)MathF.Floor(line + 0.5f);

    /// <summary>Offset from an item's own slot to the centre of all cells it covers.</summary>
    public Vector2 MiddleOf(Vector2Int[] offsets) =>
        cell / 2 * new Vector2(offsets.Min(o => o.y) + offsets.Max(o => o.y), -offsets.Min(o => o.x) - offsets.Max(o => o.x));
}
