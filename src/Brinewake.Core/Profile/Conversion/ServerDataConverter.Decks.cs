/*
 * Turns stored slot entries into equipment on a ShipData. For each ship, CheckEquipmentMap first
 * strips entries that cannot stay, then PopulateClientShipWithItems sets the items and, last, the
 * captain. The entries mark only the captain's place, by CAPTAIN_SLOT; the unit put there comes
 * from ship.captain.
 */
namespace Brinewake.Core.Profile.Conversion;

/// <summary>Places the stored items on a ship's deck.</summary>
public static partial class ServerDataConverter
{
    /// <summary>
    /// Used when no stored entry gives the captain's layer.
    /// </summary>
    const int CaptainLayer = 0;

    static void ConvertShipEquipment(ProfileData profile, ServerProfileData record)
    {
        foreach (var (shipId, entries) in record.equipmentMap)
        {
            var ship = profile.GetShip(shipId) ?? throw new InvalidOperationException("Equipment of an unknown ship " + shipId);
            // The result is ignored: unfit items are dropped from the stored entries and the rest
            // of the deck is kept.
            CheckEquipmentMap(ship, entries);
            PopulateClientShipWithItems(ship, entries, profile);
        }
    }

    /// <summary>Removes entries that do not fit. Returns false if there were any.</summary>
    public static bool CheckEquipmentMap(ShipData ship, List<ShipSlotInfo> entries)
    {
        var (used, hasCaptain, isSound) = (new DeckOccupancy(), false, true);
        // The order decides between overlapping items: the one that comes first keeps its cells.
        foreach (var entry in entries)
            for (var layer = 0; layer < entry.LayersCount; layer++)
            {
                var id = entry.Item(layer);
                if (string.IsNullOrEmpty(id)) continue;
                if (IsCaptain(id) ? KeepCaptain(id, layer, entry.Coords) : KeepItem(id, layer, entry.Coords)) continue;
                entry.RemoveItem(layer);
                isSound = false;
            }
        return isSound;

        bool KeepCaptain(string id, int layer, Vector2Int at)
        {
            // Only the CAPTAIN_SLOT mark passes, and only once; the id of a captain unit is
            // removed. hasCaptain stays false if the cell is missing or taken, so a later mark can
            // still be accepted.
            if (!hasCaptain && id == EquipmentTemplate.CAPTAIN_SLOT) return hasCaptain = ship.FindSlot(at) != null && used.TryAdd(layer, at);
            World.Current.Log.Warn(" -- REMOVE SECOND CAPTAIN");
            return false;
        }

        // An id without a template, or with one that is not equipment, is removed as well.
        bool KeepItem(string id, int layer, Vector2Int at) =>
            Utils.TemplateIsExists(id) && Utils.GetTemplateById(id) is AbstractEquipmentTemplate item && used.TryPlace(ship, layer, at, item.shape);
    }

    static bool IsCaptain(string id) => id == EquipmentTemplate.CAPTAIN_SLOT || CaptainTemplateList.IsCaptainUnit(id);

    public static void PopulateClientShipWithItems(ShipData ship, List<ShipSlotInfo> entries, ProfileData profile)
    {
        foreach (var entry in entries)
            for (var layer = 0; layer < entry.LayersCount; layer++)
                if (entry.Item(layer) is { Length: > 0 } id && id != EquipmentTemplate.CAPTAIN_SLOT) PlaceItem(ship.GetSlot(entry.Coords), layer, id);
        // Runs last, because it clears the captain's cell before placing him.
        PopulateCliendShipWithCaptain(ship, entries, profile);
    }

    static void PlaceItem(EquipSlotData slot, int layer, string id)
    {
        var item = ProfileData.GetEquipment(id);
        // The lock is only ever added here, so an item on another layer cannot undo it.
        slot.LockedForEquip |= item.Template.isUnavailableForUser;
        slot.SetEquipment(item, layer);
    }

    /// <summary>Puts the captain where the player placed him, else where the ship's initial equipment has him, else on the last free cell.</summary>
    public static void PopulateCliendShipWithCaptain(ShipData ship, List<ShipSlotInfo> entries, ProfileData profile)
    {
        var captainId = string.IsNullOrEmpty(ship.captain) ? GameParameters.defaultCaptain : ship.captain;
        var captain = CaptainTemplateList.Get(captainId) ?? throw new InvalidOperationException("Unknown captain " + captainId);
        // A captain without a crew template gets no place on the deck.
        if (string.IsNullOrEmpty(captain.crewTemplateId)) return;
        if (Utils.FindCurrentCaptainSlot(entries) is { } seat)
        {
            for (var layer = 0; layer < seat.LayersCount; layer++)
                if (seat.Item(layer) == EquipmentTemplate.CAPTAIN_SLOT) AddCaptainToSlot(ship, captain.crewTemplateId, seat.Coords, layer);
            return;
        }
        var usual = ship.template.InitialEquipment?.captainSlotCoords ?? EquipmentTemplate.CAPTAIN_ERROR_COORDS;
        // Coordinates without a slot on this ship lead to the search, which takes the ship's
        // upgrades into account.
        if (ship.FindSlot(usual) == null) usual = Utils.FindSlotForCaptain(ship.template.slots, profile.GetShipUpgrades(ship.templateId));
        AddCaptainToSlot(ship, captain.crewTemplateId, usual, CaptainLayer);
    }

    /// <summary>
    /// Clearing comes before setting; in the other order the captain himself would be cleared.
    /// </summary>
    static void AddCaptainToSlot(ShipData ship, string crewTemplateId, Vector2Int at, int layer)
    {
        ship.ClearSlot(at.x, at.y);
        ship.GetSlot(at).SetEquipment(ProfileData.GetEquipment(crewTemplateId), layer);
    }
}
