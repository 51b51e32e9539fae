/*
 * Moves amulets between a counted stock and lists of ids per ship, with one dictionary for each
 * storage type. Putting an amulet on takes one from the stock, and moving it back returns one,
 * while RemoveAllShipAmulets drops the ids for good. ApplyAmuletOnShip does not repeat the checks
 * of CanApplyAmuletOnShip or look at the stock, so both belong before the call.
 */
namespace Brinewake.Core.Amulets;

/// <summary>The player's amulets: those in store, and those on ships, separately for raids and for all other battles.</summary>
public sealed class AmuletStorageData
{
    public List<AmuletData> amulets = [];
    public Dictionary<string, List<string>> equippedAmuletsDefault = [], equippedAmuletsRaid = [];

    public AmuletData? GetAmuletData(string id) => amulets.Find(amulet => amulet.id == id);
    public int GetAmuletCountInStorage(string id) => GetAmuletData(id)?.count ?? 0;

    /// <summary>
    /// A negative count takes amulets out, as ApplyAmuletOnShip does with -1. An entry that falls
    /// to 0 stays in the list.
    /// </summary>
    public void AddAmulet(string id, int count)
    {
        var amulet = GetAmuletData(id);
        if (amulet == null) amulets.Add(amulet = new AmuletData { id = id });
        amulet.count += count;
    }

    Dictionary<string, List<string>> GetStorage(AmuletStorageType storage) => storage switch
    {
        AmuletStorageType.Default => equippedAmuletsDefault,
        AmuletStorageType.Raid => equippedAmuletsRaid,
        _ => throw new ArgumentException($"Unsupported client storage {storage}"),
    };

    /// <summary>
    /// A ship without an entry gets a new empty list that is not stored, so adding to it equips
    /// nothing.
    /// </summary>
    public List<string> GetShipAmulets(string shipId, AmuletStorageType storage) => GetStorage(storage).GetValueOrDefault(shipId) ?? [];

    /// <summary>
    /// In the raid, an amulet that RaidSettings predefines for the ship counts as already worn.
    /// </summary>
    public bool CanApplyAmuletOnShip(string? shipId, string amuletId, AmuletStorageType storage) =>
        !string.IsNullOrEmpty(shipId)
        && !(storage == AmuletStorageType.Raid && RaidSettings.Instance.GetPredefinedAmuletsForBuild(shipId)?.Contains(amuletId) == true)
        && !GetShipAmulets(shipId, storage).Contains(amuletId);

    public void ApplyAmuletOnShip(string shipId, string amuletId, AmuletStorageType storage)
    {
        var ships = GetStorage(storage);
        if (!ships.TryGetValue(shipId, out var worn)) ships[shipId] = worn = [];
        AddAmulet(amuletId, -1);
        worn.Add(amuletId);
        Tell(shipId);
    }

    public void MoveAllShipAmuletsToStorage(string shipId, AmuletStorageType storage)
    {
        // Remove hands over the list and deletes the entry in one step, so a repeated call returns
        // nothing twice and sends no event.
        if (!GetStorage(storage).Remove(shipId, out var worn)) return;
        foreach (var id in worn) AddAmulet(id, 1);
        Tell(shipId);
    }

    /// <summary>Called when a battle has used them up.</summary>
    public void RemoveAllShipAmulets(string shipId, AmuletStorageType storage)
    {
        GetStorage(storage).Remove(shipId);
        Tell(shipId);
    }

    public void MoveAllEquippedAmuletsToStorage(AmuletStorageType storage)
    {
        // The keys are copied first, because each call removes an entry from the dictionary being
        // walked.
        foreach (var shipId in GetStorage(storage).Keys.ToArray()) MoveAllShipAmuletsToStorage(shipId, storage);
    }

    static void Tell(string shipId) => GlobalEventManager.SendEvent(GlobalEvents.ShipAmuletsChanged, shipId);
}
