/*
 * Finds the client's ships, captains, gear and shipyard slots, and works out build power for
 * matchmaking. Ships are found by id, by slot, by captain or by gear, and a slot holds only a
 * ship's id, so slot lookups go on through the id lookup. Hull upgrades are keyed by ship
 * template, so two ships of one template share them. Plain lookups return null for a missing ship,
 * while the slot and build power methods throw.
 */
namespace Brinewake.Core.Profile;

/// <summary>Ships, shipyard slots, captains and gear.</summary>
public sealed partial class ProfileData
{
    const string NotInShipyard = "Выбранный корабль не лежит ни в одном из слотов.";

    public ShipData? GetShip(string? id) => string.IsNullOrEmpty(id) ? null : ships.Find(ship => ship.id == id);
    /// <summary>
    /// An index of -1 stands for no slot and gives null, as does an empty slot. Any other index
    /// outside the array throws.
    /// </summary>
    public ShipData? GetShip(int shipyardIndex) => shipyardIndex == -1 ? null : GetShip(shipyard[shipyardIndex]);

    /// <summary>The ship's amulets were bought separately, so the player keeps them.</summary>
    public void RemoveShip(ShipData ship)
    {
        ships.Remove(ship);
        // Once a raid has started, the raid amulets stay with the ship's id; with no raid data, or
        // a raid not started, they go back to storage.
        if (raidData is not { IsRaidStarted: true }) amuletsStorage.MoveAllShipAmuletsToStorage(ship.id, AmuletStorageType.Raid);
        amuletsStorage.MoveAllShipAmuletsToStorage(ship.id, AmuletStorageType.Default);
    }

    public ShipData? GetCurrentShip() => GetShip(activeShip);
    public void SetActiveShip(string id) => activeShip = id;
    /// <summary>
    /// An empty slot leaves activeShip as an empty string, never null, and GetCurrentShip then
    /// returns null.
    /// </summary>
    public void SetActiveShip(int shipyardIndex) => activeShip = shipyard[shipyardIndex] ?? "";

    /// <summary>The default captain belongs to no ship in particular, even though ships carry its id.</summary>
    public ShipData? GetShipByCaptain(string? captainTemplateId) =>
        string.IsNullOrEmpty(captainTemplateId) || captainTemplateId == GameParameters.defaultCaptain
            ? null : ships.Find(ship => ship.captain == captainTemplateId);

    /// <summary>
    /// IndexOf gives -1 for an unknown id, which the pattern turns into an exception, so callers
    /// need not check the result.
    /// </summary>
    public int GetShipyardSlotByShipId(string shipId) =>
        Array.IndexOf(shipyard, shipId) is >= 0 and var slot ? slot : throw new InvalidOperationException(NotInShipyard);
    public int GetSelectedShipyardSlot() => GetShipyardSlotByShipId(GetCurrentShip()?.id ?? throw new InvalidOperationException(NotInShipyard));

    public int ShipSlotsCount => GetPurchasedSlotsCount();

    /// <summary>While ships are on trial, only slots with an owned ship count as bought.</summary>
    public int GetPurchasedSlotsCount() => emptyShipyardSlots + (limitedShipyard.slots.Length == 0
        ? shipyard.Length
        : shipyard.Count(id => !string.IsNullOrEmpty(id) && !limitedShipyard.IsShipTrial(id)));

    public CaptainData? GetCaptain(string? captainId) => Array.Find(captains, captain => captain.templateId == captainId);
    public bool IsCaptainUnlocked(string? captainId) => GetCaptain(captainId) != null;

    /// <summary>Hull upgrades apply to all ships of a template.</summary>
    public List<int> GetShipUpgrades(string templateId) => shipUpgrades.GetValueOrDefault(templateId) ?? [];
    /// <summary>
    /// Upgrade 0 counts as owned by every template without being stored.
    /// </summary>
    public bool HasShipUpgrade(string templateId, int upgrade) => upgrade == 0 || GetShipUpgrades(templateId).Contains(upgrade);

    public void AddShipUpgrade(string templateId, int upgrade)
    {
        // GetShipUpgrades returns a loose list for a template without upgrades, so the list must
        // be created and stored here before adding to it.
        if (!shipUpgrades.TryGetValue(templateId, out var upgrades)) shipUpgrades[templateId] = upgrades = [];
        upgrades.Add(upgrade);
    }

    /// <summary>
    /// The fallback record is marked fake and is not stored in shipParameterUpgrades.
    /// </summary>
    public ShipUpgradeData GetShipUpgradeData(string templateId) =>
        Array.Find(shipParameterUpgrades, upgrade => upgrade.templateId == templateId) ?? new ShipUpgradeData(templateId, 1, 0) { fake = true };

    public ShipGearData? GetShipGear(string? internalId) => shipGear.Find(gear => gear.id == internalId);
    public ShipData? GetShipByGearId(string gearInternalId) => ships.Find(ship => ship.gear.ContainsValue(gearInternalId));
    public bool IsGearOnSomeShip(string gearInternalId) => GetShipByGearId(gearInternalId) != null;

    public int CalcBuildPowerForMM(MMGamemode gamemode) => CalcBuildPowerForMM(activeShip, gamemode);

    public int CalcBuildPowerForMM(string shipId, MMGamemode gamemode)
    {
        // With no active ship the id is empty, so the overload above ends in this exception as
        // well.
        var ship = GetShip(shipId) ?? throw new InvalidOperationException("No ship " + shipId);
        return MMUtils.CalcBuildPower(ship.templateId, GetShipUpgrades(ship.templateId), GetCaptain(ship.captain), ship.slots,
            itemUpgrades, gamemode);
    }

    /// <summary>The active ship in the form sent to matchmaking for other players.</summary>
    public string GenerateDataForQuickMM() => MMBuildsPacker.Pack(this, [activeShip]);
}
