/*
 * Works with the captain on a ship's deck, which is marked in two ways: by a placeholder item in
 * the server's form and by the captain's own crew id in the client's. Each form has its own
 * search, and ClientEquipmentMapToServer turns the second into the first. Other methods choose a
 * cell for the captain and remove items that lie over a cell.
 */
namespace Brinewake.Core.Helpers;

/// <summary>Finds and clears the captain's cell on the deck.</summary>
public static partial class Utils
{
    /// <summary>
    /// Looks through the layers of the slot, since the item may lie on any of them.
    /// </summary>
    static bool Holds(IShipSlot slot, string item)
    {
        for (var layer = 0; layer < slot.LayersCount; layer++)
            if (slot.Item(layer) == item) return true;
        return false;
    }

    /// <summary>
    /// Searches for the placeholder, so it fits slots in the server's form; null if none has it.
    /// </summary>
    public static T? FindCurrentCaptainSlot<T>(IEnumerable<T> slots) where T : class, IShipSlot =>
        slots.FirstOrDefault(slot => Holds(slot, EquipmentTemplate.CAPTAIN_SLOT));

    /// <summary>
    /// Searches for the crew id instead. Without an id it gives null at once.
    /// </summary>
    public static T? FindClientCurrentCaptainSlot<T>(IEnumerable<T> slots, string? captainCrewId) where T : class, IShipSlot =>
        string.IsNullOrEmpty(captainCrewId) ? null : slots.FirstOrDefault(slot => Holds(slot, captainCrewId));

    /// <summary>The last unlocked cell of the last row.</summary>
    public static Vector2Int FindSlotForCaptain(IEnumerable<EquipSlotTemplate> slotTemplates, ICollection<int> shipUpgrades) =>
        slotTemplates.Where(slot => IsOpen(slot, shipUpgrades)).MaxBy(slot => (slot.coords.x, slot.coords.y))?.coords
            ?? throw new InvalidOperationException("The ship has no open cell for a captain");

    /// <summary>
    /// A required upgrade of 0 means that the cell needs none.
    /// </summary>
    static bool IsOpen(EquipSlotTemplate slot, ICollection<int> shipUpgrades) =>
        !slot.LockedForEquip && (slot.requiredUpgrade == 0 || shipUpgrades.Contains(slot.requiredUpgrade));

    /// <summary>Removes every item that covers this cell.</summary>
    public static void ClearSlot(IEnumerable<IShipSlot> slots, IShipSlot targetSlot)
    {
        // The whole deck is searched, because an item stored in another cell can reach over the
        // target.
        foreach (var slot in slots)
            for (var layer = 0; layer < slot.LayersCount; layer++)
                if (slot.Item(layer) is { Length: > 0 } item && Covers(slot.Coords, item, targetSlot.Coords)) slot.RemoveItem(layer);
    }

    static bool Covers(Vector2Int at, string item, Vector2Int target)
    {
        // The placeholder is not looked up as equipment; it counts as a square.
        var shape = item == EquipmentTemplate.CAPTAIN_SLOT ? Shape.Square : ((AbstractEquipmentTemplate)GetTemplateById(item)).shape;
        // Offsets are relative to the item's own cell: an item at (2, 3) with an offset of (1, 0)
        // covers (3, 3).
        return Array.Exists(ShapeHelper.ToEquipSlotOffsets(shape), offset => at + offset == target);
    }

    /// <summary>The deck as the server stores it, with a placeholder instead of the captain's own sailor.</summary>
    public static List<ShipSlotInfo> ClientEquipmentMapToServer(ShipData shipData)
    {
        var captain = shipData.captain.Length == 0 ? "" : CaptainTemplateList.Get(shipData.captain).crewTemplateId;
        // Slots without items are left out. ConvertAll builds a new array, so the client's slots
        // keep the captain's crew id.
        return [.. shipData.slots.Where(slot => slot.HasItems).Select(slot =>
            new ShipSlotInfo(slot.coords, Array.ConvertAll(slot.EquipmentId,
                item => item != null && item == captain ? EquipmentTemplate.CAPTAIN_SLOT : item)))];
    }
}
