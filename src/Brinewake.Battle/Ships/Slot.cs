namespace Brinewake.Battle.Ships;

/// <summary>One cell of a deck. An item that covers several cells is entered in each of them, on its layer.</summary>
public sealed class Slot(Vector2Int coords, Ship ship, int requiredUpgrade, bool lockedForEquip)
{
    public readonly Vector2Int coords = coords;
    public readonly int requiredUpgrade = requiredUpgrade;
    public readonly Ship ship = ship;
    public readonly bool lockedForEquip = lockedForEquip;

    public AbstractEquipment?[] Equipment { get; } = new AbstractEquipment?[2];

    public void SetItem(int index, AbstractEquipment item) => Equipment[index] = item;
    public void RemoveItem(int index) => Equipment[index] = null;
    public void Clear() => Array.Clear(Equipment);
}
