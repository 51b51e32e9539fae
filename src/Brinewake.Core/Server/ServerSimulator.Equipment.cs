/*
 * Rebuilds the stored deck of each ship in a profile, so that it keeps only what the current
 * tables allow. UpdateEquipment starts from the fixed items of the ship's template and passes the
 * stored items one by one to Keep, which changes that deck in place. Each item is tested against
 * the deck built so far, so the order of adding decides which of two overlapping items stays.
 */
namespace Brinewake.Core.Server;

/// <summary>Checks stored decks against the current design tables.</summary>
public sealed partial class ServerSimulator
{
    public static void UpdateShipsEquipment(SimulatorProfileContainer container)
    {
        var map = container.profile.equipmentMap;
        // A ship without a stored entry gets the deck of its template alone.
        foreach (var ship in container.profile.ships) map[ship.id!] = UpdateEquipment(ship, map.GetValueOrDefault(ship.id!) ?? []);
    }

    static List<ShipSlotInfo> UpdateEquipment(ServerShipData ship, List<ShipSlotInfo> stored)
    {
        // With an unknown captain the id is empty, so UnitIn finds no unit behind his marker.
        var captainUnit = CaptainTemplateList.TryGetValue(ship.captain, out var captain) ? captain.crewTemplateId : "";
        var deck = GetFixedEquipment(ShipTemplateList.Get(ship.templateId!));
        // One entry per layer of each slot. The sort below puts false before true and is stable,
        // so other items keep their stored order and the earlier of two overlapping ones stays.
        var items = from slot in stored from layer in Enumerable.Range(0, slot.LayersCount) select (Slot: slot, Layer: layer, Id: slot.Item(layer));
        // The captain comes first: if he has moved, others may stand in his original cell.
        foreach (var (slot, layer, id) in items.Where(item => !string.IsNullOrEmpty(item.Id))
            .OrderBy(item => item.Id != EquipmentTemplate.CAPTAIN_SLOT))
            Keep(deck, slot, layer, id!, captainUnit);
        return deck;
    }

    /// <summary>Fixed equipment is restored whatever the player has stored, and so is the captain's original cell.</summary>
    static List<ShipSlotInfo> GetFixedEquipment(ShipTemplate template)
    {
        var slots = GetShipInitialEquipment(template);
        // An id without a row is removed too, because null also differs from true.
        foreach (var slot in slots)
            for (var layer = 0; layer < slot.LayersCount; layer++)
                if (slot.Item(layer) is { Length: > 0 } id && id != EquipmentTemplate.CAPTAIN_SLOT && FindItem(id)?.isUnavailableForUser != true)
                    slot.RemoveItem(layer);
        slots.RemoveAll(slot => slot.IsEmpty);
        return slots;
    }

    static AbstractEquipmentTemplate? FindItem(string id) =>
        Utils.TemplateIsExists(id) ? Utils.GetTemplateById(id) as AbstractEquipmentTemplate : null;

    static void Keep(List<ShipSlotInfo> deck, ShipSlotInfo stored, int layer, string id, string captainUnit)
    {
        // The template's marker goes before the stored one is added, so the deck does not hold
        // both. Without a stored marker, the template's stays.
        if (id == EquipmentTemplate.CAPTAIN_SLOT) RemoveCaptain(deck);
        else if (!CanStay(id, stored, deck, captainUnit)) return;
        AddItemToEquipmentMap(deck, stored, layer, id);
    }

    static bool CanStay(string id, ShipSlotInfo stored, List<ShipSlotInfo> deck, string captainUnit)
    {
        // Stored copies of fixed items are refused, since the deck already has them from the
        // template.
        if (FindItem(id) is { } item) return !item.isUnavailableForUser && CanBeEquipped(item, stored.row, stored.column, deck, captainUnit);
        World.Current.Log.Warn($"{id} is no longer in the game and leaves the deck");
        return false;
    }

    static void RemoveCaptain(List<ShipSlotInfo> deck)
    {
        if (Utils.FindCurrentCaptainSlot(deck) is not { } seat) return;
        for (var layer = 0; layer < seat.LayersCount; layer++)
            if (seat.Item(layer) == EquipmentTemplate.CAPTAIN_SLOT) seat.RemoveItem(layer);
        if (seat.IsEmpty) deck.Remove(seat);
    }

    public static void AddItemToEquipmentMap(List<ShipSlotInfo> newEquipment, ShipSlotInfo slotInfo, int layer, string itemTemplateId)
    {
        var slot = newEquipment.Find(known => known.Coords == slotInfo.Coords);
        if (slot == null) newEquipment.Add(slot = new ShipSlotInfo(slotInfo.Coords, new string?[2]));
        slot.Additem(layer, itemTemplateId);
    }

    /// <param name="captainModelId">The sailor who replaces the captain's marker.</param>
    public static bool CanBeEquipped(AbstractEquipmentTemplate itemTemplate, int row, int column, List<ShipSlotInfo> equipment, string captainModelId)
    {
        var layer = itemTemplate.TargetLayer;
        var cells = CellsOf(itemTemplate, new(row, column));
        // An item with offsets (0,0) and (0,1) at row 2, column 3 takes (2,3) and (2,4). A unit
        // covering (2,4) refuses it only in the same layer, a locked slot there in either.
        return !equipment.Exists(slot => slot.IsLockedForEquip && cells.Contains(slot.Coords)
            || UnitIn(slot, layer, captainModelId) is { } standing && CellsOf(standing, slot.Coords).Intersect(cells).Any());
    }

    static AbstractEquipmentTemplate? UnitIn(ShipSlotInfo slot, int layer, string captainModelId)
    {
        var id = layer < slot.LayersCount ? slot.Item(layer) : null;
        if (id == EquipmentTemplate.CAPTAIN_SLOT) id = captainModelId;
        return string.IsNullOrEmpty(id) ? null : FindItem(id);
    }

    static Vector2Int[] CellsOf(AbstractEquipmentTemplate item, Vector2Int at) =>
        Array.ConvertAll(ShapeHelper.ToEquipSlotOffsets(item.shape), offset => at + offset);
}
