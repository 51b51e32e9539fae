/*
 * Equips ships with gear and captains, and manages the booster chosen for the next skirmish. A
 * piece of gear or a captain serves on one ship at a time, so the setters first look up the ship
 * that holds it now and release it there. Captain changes are sent to the server for both ships
 * involved, through SendEquipment. A booster is first chosen with SetBooster and later used up by
 * EnableBooster, which leaves its id in enabledBooster.
 */
namespace Brinewake.Core.Profile;

/// <summary>Gear, captains and the booster for battles.</summary>
public sealed partial class UserProfileStore
{
    public ShipGearData? GetGear(string id) => Instance.GetShipGear(id);

    /// <summary>A piece worn by another ship is taken from it; an empty id clears the slot.</summary>
    public void SetGearOnShip(string shipId, IReadOnlyDictionary<GearType, string> newGear)
    {
        var ship = Instance.GetShip(shipId)!;
        foreach (var (type, gearId) in newGear)
        {
            // The empty id is tested first because it stands for no piece and must not be looked
            // up. A piece that this ship already wears is not taken off.
            if (gearId != "" && Instance.GetShipByGearId(gearId) is { } former && former != ship) former.SetGearInSlot(type, "");
            ship.SetGearInSlot(type, gearId);
        }
    }

    public void RemoveGear(IEnumerable<string> gearIds)
    {
        foreach (var id in gearIds.Where(id => !string.IsNullOrEmpty(id)))
        {
            // The slot is cleared before the piece is deleted, so no ship keeps the id of gear
            // that is gone.
            if (Instance.GetShipByGearId(id) is { } ship) ship.SetGearInSlot(ship.gear.First(slot => slot.Value == id).Key, "");
            Instance.shipGear.RemoveAll(piece => piece.id == id);
        }
    }

    /// <summary>A captain who serves on another ship is swapped with this ship's captain, if that one fits there.</summary>
    public void SetCaptain(string shipId, string captainTemplateId)
    {
        var ship = Instance.GetShip(shipId)!;
        if (Instance.GetShipByCaptain(captainTemplateId) is { } former && former != ship)
        {
            // Must run before this ship's captain is overwritten below, because it hands that
            // captain over. If he does not fit there, the other ship is left without one.
            former.SetCaptain(FitsOn(former, ship.captain) ? ship.captain : "");
            SendEquipment(former);
        }
        ship.SetCaptain(captainTemplateId);
        SendEquipment(ship);
    }

    /// <summary>
    /// An id without a captain template does not fit, which covers a ship that had no captain to
    /// give.
    /// </summary>
    bool FitsOn(ShipData ship, string captainId) =>
        CaptainTemplateList.TryGetValue(captainId, out var captain) && GameCode.The<IShipMeasure>().CanCarry(captain, ship, Instance);

    static void SendEquipment(ShipData ship) => ServerConnection.EquipNewItems(ship.id, Utils.ClientEquipmentMapToServer(ship));

    public ShipUpgradeData AddShipUpgradeDataToProfile(string templateId)
    {
        var data = new ShipUpgradeData(templateId, 1, 0);
        Instance.shipParameterUpgrades = [.. Instance.shipParameterUpgrades, data];
        return data;
    }

    public void SetBooster(string boosterId)
    {
        Instance.activeBooster = boosterId;
        LobbyEventManager.SendEvent(LobbyEvents.BoosterSet);
    }

    /// <summary>Uses up the chosen booster when a skirmish begins.</summary>
    public void EnableBooster()
    {
        // Cleared first, so that each early return below leaves no booster enabled from an earlier
        // skirmish.
        enabledBooster = "";
        var id = Instance.activeBooster;
        if (string.IsNullOrEmpty(id)) return;
        // The choice is withdrawn before the stock is checked, so a booster that has run out does
        // not stay chosen.
        SetBooster("");
        if (Instance.GetBooster(id) is not { count: > 0 } booster)
        {
            World.Current.Log.Warn("Booster with id " + id);
            return;
        }
        booster.Use();
        // Reported after Use, so the count is what remains. A booster that reaches zero then
        // leaves the list.
        SendResourceSpendEvent(RewardItemType.Booster, "skirmish_battle", 1, booster.count, id);
        if (booster.count == 0) Instance.boosters = [.. Instance.boosters.Where(held => held != booster)];
        enabledBooster = id;
        ServerConnection.EnableBooster();
    }
}
