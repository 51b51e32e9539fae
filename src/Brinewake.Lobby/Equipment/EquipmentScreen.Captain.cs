/*
 * Takes the old captain off the ship and the deck when a captain id arrives, and seats the new one
 * unless the id is empty. The ship's model is then given its captain anew in either case.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Updates the deck when the captain changes while the screen is open.</summary>
public sealed partial class EquipmentScreen
{
    void OnCaptainChanged(object? rawCaptainId)
    {
        if (!UserProfile.HasFunction(Functions.Captains) || ship == null || rawCaptainId is not string captainId) return;
        var seat = RemoveCaptain();
        // The new captain inherits the seat just vacated; a seat is searched for only if there was
        // no captain.
        if (captainId.Length > 0) SeatCaptain(captainId, seat ?? Utils.FindSlotForCaptain(ship.Data.template.slots, ship.Upgrades));
        ShipObject!.CreateCaptain();
    }

    void SeatCaptain(string captainId, Vector2Int coords)
    {
        Grid.GetSlot(coords)!.UnequipAllItems();
        var unit = ship!.CreateCaptainUnit(ship.GetSlot(coords)!,
            ProfileData.GetEquipment(CaptainTemplateList.Get(captainId).crewTemplateId), Profile);
        ship.ReinitCaptain(Profile.GetCaptain(captainId));
        CreateGridItemModel(unit).Land();
        OnEquipmentChanged();
    }

    Vector2Int? RemoveCaptain()
    {
        if (ship!.captainUnit is not { } unit) return null;
        // Read before the ship gives up the unit, since the deck cell is found by them.
        var coords = unit.SlotCoords;
        ship.RemoveCaptain();
        Grid.GetSlot(coords)?.UnequipItemFromLayer(unit.Data.TargetLayer);
        return coords;
    }
}
