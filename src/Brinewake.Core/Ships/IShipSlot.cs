namespace Brinewake.Core.Ships;

/// <summary>A deck slot with the template id of the item on each layer.</summary>
public interface IShipSlot
{
    Vector2Int Coords { get; }
    string? Item(int layer);
    int LayersCount { get; }
    bool IsEmpty { get; }
    void RemoveItem(int layer);
}
