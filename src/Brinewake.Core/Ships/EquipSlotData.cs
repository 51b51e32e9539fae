namespace Brinewake.Core.Ships;

/// <summary>One cell of a deck, with an item on each of its two layers.</summary>
public sealed class EquipSlotData(Vector2Int coords, int requiredUpgrade) : IShipSlot
{
    public Vector2Int coords = coords;
    /// <summary>The hull upgrade that unlocks the cell; 0 if it is available from the start.</summary>
    public int requiredUpgrade = requiredUpgrade;
    public readonly AbstractEquipmentData?[] Equipment = new AbstractEquipmentData?[2];
    public bool LockedForEquip;

    public Vector2Int Coords => coords;
    public string? Item(int layer) => Equipment[layer]?.templateId;
    public int LayersCount => Equipment.Length;
    public bool HasItems => Array.Exists(Equipment, item => item != null);
    public bool IsEmpty => !HasItems;
    public string?[] EquipmentId => Array.ConvertAll(Equipment, item => item?.templateId);

    public void SetEquipment(AbstractEquipmentData item, int layerIndex)
    {
        Equipment[layerIndex] = item;
        item.isEquipped = true;
    }

    public void RemoveEquipment(int layerIndex)
    {
        if (Equipment[layerIndex] is not { } item) return;
        item.isEquipped = false;
        Equipment[layerIndex] = null;
    }

    public void RemoveItem(int layer) => RemoveEquipment(layer);

    public void ClearEquipment()
    {
        for (var layer = 0; layer < LayersCount; layer++) RemoveEquipment(layer);
    }

    /// <summary>Whether the item on this layer covers the given cell.</summary>
    public bool Covers(int layer, Vector2Int cell) => Equipment[layer] is { } item && Array.Exists(item.offsets, offset => coords + offset == cell);
}
