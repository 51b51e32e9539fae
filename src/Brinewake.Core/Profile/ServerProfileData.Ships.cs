/*
 * Keeps the player's ships and what is tied to them. The slot, the deck in equipmentMap and the
 * amulets go by ship id, while hull upgrades, upgrade records and unlocks go by ship template, so
 * ships of one template share them. SetShipInSlot ties a new ship's parts together, and
 * SetShipInEmptySlot makes room and then calls it. Paid hull upgrades take their price through
 * ChargeHardCash.
 */
namespace Brinewake.Core.Profile;

/// <summary>Ships, the shipyard and everything attached to ships.</summary>
public sealed partial class ServerProfileData
{
    /// <summary>
    /// Only records the ship; she gets a slot and a deck in SetShipInSlot.
    /// </summary>
    public void AddShip(ServerShipData ship) => ships = [.. ships, ship];
    public ServerShipData? GetShip(string? shipId) => Array.Find(ships, ship => ship.id == shipId);
    public ServerShipData? GetShip(int shipyardSlotIndex) => GetShip(shipyard[shipyardSlotIndex]);

    /// <summary>The default captain belongs to no ship in particular, even though ships carry its id.</summary>
    public ServerShipData? GetShipByCaptain(string? captainId) =>
        string.IsNullOrEmpty(captainId) || captainId == GameParameters.defaultCaptain ? null : Array.Find(ships, ship => ship.captain == captainId);

    public void SetShipInSlot(ServerShipData ship, int slot)
    {
        AddShip(ship);
        // The new ship becomes the active one; a caller that does not want this must restore
        // activeShip, as AddShips does.
        activeShip = ship.id;
        shipyard[slot] = ship.id;
        // Add throws if the id already has a deck, so ship ids must be unique.
        equipmentMap.Add(ship.id!, ServerSimulator.GetShipInitialEquipment(ShipTemplateList.Get(ship.templateId!)!));
    }

    public void SetShipInEmptySlot(ServerShipData ship)
    {
        // The slot is a new one at the end, and gaps are not reused: a shipyard of one ship and
        // one gap becomes ship, gap, new ship.
        shipyard = [.. shipyard, null];
        SetShipInSlot(ship, shipyard.Length - 1);
    }

    /// <summary>Removes the ship with her deck. Her amulets were bought separately, so the player keeps them.</summary>
    public void RemoveShip(string shipId)
    {
        ships = [.. ships.Where(ship => ship.id != shipId)];
        equipmentMap.Remove(shipId);
        // During a started raid the raid amulets stay under the ship's id; otherwise they return
        // to storage like the default ones.
        if (raidData is not { IsRaidStarted: true }) amuletsStorage.MoveAllShipAmuletsToStorage(shipId, ServerAmuletStorageType.Raid);
        amuletsStorage.MoveAllShipAmuletsToStorage(shipId, ServerAmuletStorageType.Default);
    }

    public string? GetActiveShipId() => activeShip;
    public void SetActiveShipId(string shipId) => activeShip = shipId;
    public void SetActiveShip(int shipyardSlotIndex) => activeShip = shipyard[shipyardSlotIndex];
    /// <summary>
    /// Raises only the counter; the shipyard array keeps its length. GetPurchasedSlotsCount adds
    /// the two: 3 slots in the array and 1 here make 4 when no ships are on trial.
    /// </summary>
    public void AddShipyardSlot() => emptyShipSlots++;

    /// <summary>While ships are on trial, only slots with an owned ship count as bought.</summary>
    public int GetPurchasedSlotsCount() => emptyShipSlots + (limitedShipyard.slots.Length == 0
        ? shipyard.Length
        : shipyard.Count(shipId => !string.IsNullOrEmpty(shipId) && !limitedShipyard.IsShipTrial(shipId)));

    public bool IsShipUnlocked(string shipId) => unlockedShips.Contains(shipId);
    /// <summary>
    /// An unlock price of 0 means that there is nothing to unlock, so such a ship is never added to
    /// unlockedShips by way of this check.
    /// </summary>
    public bool ShipCanBeUnlocked(ShipTemplate template) => template.costUnlockHard != 0 && !IsShipUnlocked(template.id);

    public void UnlockShip(string shipId)
    {
        if (!IsShipUnlocked(shipId)) unlockedShips = [.. unlockedShips, shipId];
    }

    public void RemoveCaptainSlot(string shipId)
    {
        // Acts only while the ship carries the default captain; an unknown ship or one without a
        // deck is left alone, as is a deck without a captain's seat.
        if (GetShip(shipId)?.captain != GameParameters.defaultCaptain || !equipmentMap.TryGetValue(shipId, out var slots)) return;
        if (Utils.FindCurrentCaptainSlot(slots) is { } seat) Utils.ClearSlot(slots, seat);
    }

    public bool HasShipUpgrade(string templateId, int upgrade) => GetShipUpgrades(templateId).Contains(upgrade);
    public List<int> GetShipUpgrades(string templateId) => shipUpgrades.GetValueOrDefault(templateId) ?? [];

    public void BuyShipUpgrade(string templateId, int upgrade)
    {
        // Refused before the charge, so the player does not pay twice for one upgrade.
        if (HasShipUpgrade(templateId, upgrade)) throw new InvalidOperationException($"Upgrade {upgrade} for ship {templateId} already bought.");
        var template = ShipTemplateList.Get(templateId)!;
        // Throws if the cash is short, and the upgrade is then not recorded, because the charge
        // comes before the list is touched.
        ChargeHardCash(template.GetUpgradeCost(upgrade));
        // The list from GetShipUpgrades may be a loose empty one, so a missing list is created and
        // stored here.
        if (!shipUpgrades.TryGetValue(templateId, out var upgrades)) shipUpgrades[templateId] = upgrades = [];
        upgrades.Add(upgrade);
        if (!isEnemy) ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UpgradeShip, template);
    }

    /// <summary>
    /// Compares counts only, which relies on the list having no duplicates; BuyShipUpgrade refuses
    /// them.
    /// </summary>
    public bool IsAllShipSlotsPurchased(string templateId) =>
        shipUpgrades.TryGetValue(templateId, out var upgrades) && upgrades.Count == ShipTemplateList.Get(templateId)!.MaxUpgradeLevel;

    public ServerShipUpgradeData? GetShipUpgradeData(string templateId) => shipUpgradeData?.FirstOrDefault(data => data.id == templateId);

    public void AddShipUpgradeData(ServerShipUpgradeData data)
    {
        // An existing record wins and the new one is dropped, so there is at most one per
        // template.
        if (GetShipUpgradeData(data.id!) == null) shipUpgradeData = [.. shipUpgradeData ?? [], data];
    }

    /// <summary>A ship that was never upgraded gets its record now.</summary>
    public ServerShipUpgradeData DemandShipUpgradeData(string templateId)
    {
        if (GetShipUpgradeData(templateId) is { } known) return known;
        var data = new ServerShipUpgradeData(templateId);
        AddShipUpgradeData(data);
        return data;
    }

    /// <summary>
    /// A ship without a record is not fully upgraded, and unlike DemandShipUpgradeData this creates
    /// none.
    /// </summary>
    public bool IsShipFullyUpgraded(string templateId) =>
        GetShipUpgradeData(templateId) is { } data && ShipTemplateList.Get(templateId)!.FullyUpgraded(data.level);

    public ServerShipGearData? GetShipGear(string gearId) => Array.Find(shipGear, gear => gear.id == gearId);

    public bool RemoveShipGear(string gearId)
    {
        // The array is rebuilt either way, so the lengths tell whether any gear had this id.
        var before = shipGear.Length;
        shipGear = [.. shipGear.Where(gear => gear.id != gearId)];
        return shipGear.Length < before;
    }
}
