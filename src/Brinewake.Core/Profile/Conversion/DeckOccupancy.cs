namespace Brinewake.Core.Profile.Conversion;

/// <summary>Tracks the occupied cells of a deck, separately for each layer.</summary>
sealed class DeckOccupancy
{
    readonly HashSet<(int Layer, Vector2Int Cell)> used = [];

    public bool TryAdd(int layer, Vector2Int cell) => used.Add((layer, cell));

    /// <summary>
    /// An item that overlaps another frees the cells it had taken so far. One that reaches over the edge of the deck does not, so that the same items
    /// are always kept of a given build.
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
