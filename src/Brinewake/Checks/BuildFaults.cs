/*
 * Judges one ship build and yields a sentence for each fault. Of is an iterator, so nothing is
 * judged until the caller enumerates it. It looks at the map and the captain first, then has
 * Placed flatten the map into items with their slots, and uses that one list for overlaps, blocked
 * cells, weight and crew.
 */
namespace Brinewake.Program.Checks;

/// <summary>Finds faults in a build that would spoil a battle.</summary>
static class BuildFaults
{
    public static IEnumerable<string> Of(EquipmentTemplate build)
    {
        if (build.isBrokenTemplate) yield return "part of its map does not fit the deck";
        if (build.captainSlotCoords == EquipmentTemplate.CAPTAIN_ERROR_COORDS) yield return "the captain has no place, or two";
        if (build.captain == null) yield return "it has no captain";
        var items = Placed(build).ToList();
        // The layer is part of the key, so items on different layers may share a cell. An item at
        // (2, 3) with the offset (0, 1) claims (2, 4), and an item that covers two taken cells
        // gives two faults.
        var taken = new HashSet<(Vector2Int, int)>();
        foreach (var (at, item) in items)
            foreach (var offset in ShapeHelper.ToEquipSlotOffsets(item.shape))
                if (!taken.Add((at + offset, item.TargetLayer))) yield return $"{item.id} lies over something at row {at.x}, column {at.y}";
        if (items.Exists(placed => placed.Item.TargetLayer == 0 && Blocked(items, placed.At)))
            yield return "a sailor stands where an item lets nobody stand";
        // Placed leaves out the captain's slot, so the captain's weight is added from the crew
        // template that the captain's row names.
        var unit = build.captain == null ? null : CaptainTemplateList.Get(build.captain.templateId).crewTemplateId;
        var weight = items.Sum(placed => placed.Item.weight) + (CrewTemplateList.TryGetValue(unit, out var sailor) ? sailor.weight : 0);
        if (weight > build.CalcShipMaxWeight()) yield return $"it weighs {weight}, the ship carries {build.CalcShipMaxWeight()}";
        if (items.Count(placed => placed.Item is CrewTemplate) < items.Count(placed => placed.Item is WeaponTemplate))
            yield return "it has more guns than sailors";
    }

    static IEnumerable<(Vector2Int At, AbstractEquipmentTemplate Item)> Placed(EquipmentTemplate build) =>
        from slot in build.equipmentMap
        from item in slot.itemsTemplateId!
        where !string.IsNullOrEmpty(item) && item != EquipmentTemplate.CAPTAIN_SLOT
        select (slot.Coords, (AbstractEquipmentTemplate)Utils.GetTemplateById(item));

    /// <summary>
    /// An item blocks the cells of its own shape, moved to its slot, and only if it is a utility
    /// with blockCrewLayer.
    /// </summary>
    static bool Blocked(List<(Vector2Int At, AbstractEquipmentTemplate Item)> items, Vector2Int cell) =>
        items.Exists(placed => placed.Item is UtilityEquipmentTemplate { blockCrewLayer: true }
            && Array.Exists(ShapeHelper.ToEquipSlotOffsets(placed.Item.shape), offset => placed.At + offset == cell));
}
