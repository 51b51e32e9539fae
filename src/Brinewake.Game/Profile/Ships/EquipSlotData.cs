namespace Brinewake.Profile.Ships;

/// <summary>One cell of a deck, with an item on each of its two layers.</summary>
public sealed class EquipSlotData(Vector2Int coords, int requiredUpgrade)
{
    public Vector2Int coords = coords;
    public int requiredUpgrade = requiredUpgrade;
}
