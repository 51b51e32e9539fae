namespace Brinewake.Core.Profile.Conversion;

/// <summary>Which cells of a deck are taken, on each layer by itself.</summary>
sealed class DeckOccupancy
{
    readonly HashSet<(int Layer, Vector2Int Cell)> used = [];

    public bool TryAdd(int layer, Vector2Int cell) => used.Add((layer, cell));

    /// <summary>
    /// An item that meets another frees what it had taken so far. One that reaches over the edge of the deck does not,
    /// so that of two builds the same is always left.
    /// </summary>
    public bool TryPlace(ShipData ship, int layer, Vector2Int at, Shape shape)
    {
        var taken = new List<Vector2Int>();
        foreach (var offset in ShapeHelper.ToEquipSlotOffsets(shape))
        {
            if (ship.FindSlot(at + offset) == null) return false;
            if (!TryAdd(layer, at + offset))
            {
                foreach (var cell in taken) used.Remove((layer, cell));
                return false;
            }
            taken.Add(at + offset);
        }
        return true;
    }
}
