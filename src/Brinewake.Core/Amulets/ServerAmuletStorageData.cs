/*
 * Keeps the saved counterpart of AmuletStorageData: a counted stock plus lists of ids per ship for
 * each storage type. Unlike the client class, it checks stock and duplicates itself and throws
 * when a rule is broken. Equipped amulets either return to the stock through the Move methods or
 * are used up through RemoveAllShipAmulets, which reports them as events. ToClientData gives the
 * client a detached copy.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Amulets;

/// <summary>The player's amulets: those in store, and those on ships, separately for raids and for all other battles.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerAmuletStorageData
{
    [JsonProperty("amulets")] public List<ServerAmuletData> amulets = [];
    [JsonProperty("equipped_amulets_default")] public Dictionary<string, List<string>> equippedAmuletsDefault = [];
    [JsonProperty("equipped_amulets_raid")] public Dictionary<string, List<string>> equippedAmuletsRaid = [];

    public ServerAmuletData? GetAmuletData(string id) => amulets.Find(amulet => amulet.id == id);

    public void AddAmulet(string id, int count)
    {
        var amulet = GetAmuletData(id);
        if (amulet == null) amulets.Add(amulet = new ServerAmuletData(id, 0));
        amulet.count += count;
    }

    /// <summary>
    /// Returns the live dictionary, so changes made to it are changes to the saved data.
    /// </summary>
    public Dictionary<string, List<string>> GetStorage(ServerAmuletStorageType storageType) => storageType switch
    {
        ServerAmuletStorageType.Default => equippedAmuletsDefault,
        ServerAmuletStorageType.Raid => equippedAmuletsRaid,
        _ => throw new ArgumentException($"Unsupported storage {storageType}"),
    };

    public void ApplyAmuletOnShip(string shipId, string amuletId, ServerAmuletStorageType storageType)
    {
        var storage = GetStorage(storageType);
        if (!storage.TryGetValue(shipId, out var worn)) storage[shipId] = worn = [];
        // Both checks come before the count is lowered, so a failed call costs no amulet; at most
        // it leaves an empty list for the ship.
        if (worn.Contains(amuletId)) throw new InvalidOperationException($"Ship {shipId} already has amulet {amuletId}");
        // The pattern fails both for an amulet without an entry and for one whose count has
        // dropped to 0.
        if (GetAmuletData(amuletId) is not { count: > 0 } amulet) throw new InvalidOperationException("Player doesn't have amulet " + amuletId);
        amulet.count--;
        worn.Add(amuletId);
    }

    /// <summary>
    /// Raid amulets should come through here rather than straight through ApplyAmuletOnShip, which
    /// knows nothing of the predefined ones.
    /// </summary>
    public void ApplyRaidAmuletOnShip(string shipId, string amuletId)
    {
        if (RaidSettings.Instance.GetPredefinedAmuletsForBuild(shipId)?.Contains(amuletId) == true)
            throw new InvalidOperationException($"Ship {shipId} already has predefined amulet {amuletId}");
        ApplyAmuletOnShip(shipId, amuletId, ServerAmuletStorageType.Raid);
    }

    public void MoveAllShipAmuletsToStorage(string shipId, ServerAmuletStorageType storageType)
    {
        // The entry is deleted before the ids are counted back, so a second call cannot return
        // them again.
        if (!GetStorage(storageType).Remove(shipId, out var worn)) return;
        foreach (var id in worn) AddAmulet(id, 1);
    }

    /// <summary>Called when a battle has used them up.</summary>
    public void RemoveAllShipAmulets(string shipId, ServerAmuletStorageType storageType)
    {
        // Sends one event per amulet and adds nothing to the stock. A ship without an entry sends
        // none.
        if (!GetStorage(storageType).Remove(shipId, out var worn)) return;
        foreach (var id in worn) ServerEventsManager.SendUseAmuletEvent(id);
    }

    public void MoveEquippedAmuletsToStorage(ServerAmuletStorageType storageType)
    {
        // Works on a copy of the keys, because each call removes one from the dictionary.
        foreach (var shipId in GetStorage(storageType).Keys.ToArray()) MoveAllShipAmuletsToStorage(shipId, storageType);
    }

    public void MoveAllEquippedAmuletsToStorage()
    {
        MoveEquippedAmuletsToStorage(ServerAmuletStorageType.Default);
        MoveEquippedAmuletsToStorage(ServerAmuletStorageType.Raid);
    }

    /// <summary>
    /// Replaces the current stock instead of merging with it, and keeps the very list it is given.
    /// </summary>
    public void PopulateWithOldAmuletsData(List<ServerAmuletData> old) => amulets = old;
    public void PopulateWithOldRaidAmuletsData(Dictionary<string, List<string>> old) => equippedAmuletsRaid = old;

    public AmuletStorageData ToClientData() => new()
    {
        amulets = amulets.ConvertAll(amulet => amulet.ToClientData()),
        equippedAmuletsDefault = Copy(equippedAmuletsDefault),
        equippedAmuletsRaid = Copy(equippedAmuletsRaid),
    };

    /// <summary>
    /// Each ship gets a new list as well; copying only the dictionary would let client changes
    /// reach the saved lists.
    /// </summary>
    static Dictionary<string, List<string>> Copy(Dictionary<string, List<string>> storage) =>
        storage.ToDictionary(ship => ship.Key, ship => ship.Value.ToList());
}
