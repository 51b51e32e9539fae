/*
 * Walks the slots in list order, adding up the weight of the items it keeps, and edits the
 * caller's list directly. Slots left empty are dropped at the end. IsOpen also serves the
 * migration that checks single cells.
 */
namespace Brinewake.Core.Server.Migrations;

/// <summary>Removes items from a deck that exceed its capacity or no longer fit.</summary>
public static class ShipEquipmentFixer
{
    public static void Fix(ShipTemplate ship, List<int> upgrades, List<ShipSlotInfo> slots)
    {
        // With a capacity of 10 and weights 6, 5, 4, the second item is removed and the third
        // still fits.
        var (capacity, weight) = (ship.CalcMaxWeight(upgrades), 0);
        foreach (var slot in slots)
            for (var layer = 0; layer < slot.LayersCount; layer++)
            {
                // Empty layers and the captain marker add no weight and are not removed.
                if (slot.Item(layer) is not { Length: > 0 } id || id == EquipmentTemplate.CAPTAIN_SLOT) continue;
                if (Utils.GetTemplateById(id) is AbstractEquipmentTemplate item && weight + item.weight <= capacity
                    && Fits(ship, upgrades, item, slot.Coords))
                    weight += item.weight;
                else slot.RemoveItem(layer);
            }
        slots.RemoveAll(slot => slot.IsEmpty);
    }

    static bool Fits(ShipTemplate ship, List<int> upgrades, AbstractEquipmentTemplate item, Vector2Int at) =>
        Array.TrueForAll(ShapeHelper.ToEquipSlotOffsets(item.shape), offset => IsOpen(ship, upgrades, at + offset));

    /// <summary>
    /// A cell that needs an upgrade opens only with that exact one; a higher one does not count.
    /// </summary>
    public static bool IsOpen(ShipTemplate ship, List<int> upgrades, Vector2Int cell) =>
        ship.GetSlot(cell.x, cell.y) is { } slot && (slot.requiredUpgrade <= 0 || upgrades.Contains(slot.requiredUpgrade));
}
