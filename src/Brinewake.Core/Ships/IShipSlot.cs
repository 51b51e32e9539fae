namespace Brinewake.Core.Ships;

/// <summary>A slot of a deck with the template id of what stands on each of its layers.</summary>
public interface IShipSlot
{
    Vector2Int Coords { get; }
    string? Item(int layer);
    int LayersCount { get; }
    bool IsEmpty { get; }
    void RemoveItem(int layer);
}
