/*
 * Turns raid and ship state into analytics values: one method sends the end of a raid, the others
 * return compact texts. The item texts build on Items, which goes through slots and then layers
 * and skips empty places. Upgrade and captain levels are read from the current player's profile,
 * not from the ship passed in.
 */
namespace Brinewake.Core.Services.Analytics;

/// <summary>Formats raids and ships for analytics.</summary>
public sealed partial class AnalyticsUtils
{
    public static void SendEndRaidEvent(RaidData raidData, bool isManual)
    {
        if (!raidData.isStarted) return;
        SendEvent("raid_end", new Dictionary<string, object>
        {
            ["raid_id"] = raidData.raidLevel,
            ["level"] = UserProfile.Instance.level,
            ["wins"] = raidData.enemyDefeatedCount,
            ["completed"] = raidData.isCleared,
            ["end_type"] = isManual ? "manual" : "timer",
        });
    }

    // ---- ships as short texts

    static IEnumerable<(EquipSlotData Slot, int Layer, string Item)> Items(ShipData ship) =>
        from slot in ship.slots
        from layer in Enumerable.Range(0, slot.LayersCount)
        where slot.Item(layer) != null
        select (slot, layer, slot.Item(layer)!);

    /// <summary>
    /// Ship "s1" with upgrades 1 and 2 starts "ship:s1;ship_upgrades:1,2;items:". Without upgrades
    /// in the profile that part disappears with its label, while the other labels stay even when
    /// their values are empty.
    /// </summary>
    public static string SerializePlayerBuild(ShipData ship)
    {
        var upgrades = UserProfile.Instance.shipUpgrades.TryGetValue(ship.templateId, out var own) ? $"ship_upgrades:{string.Join(',', own)};" : "";
        return $"ship:{ship.templateId};{upgrades}items:{SerializeItems(ship)};captain:{SerializeCaptain(ship)};items_upgrade:{SerializeItemsUpgrades(ship)}";
    }

    /// <summary>
    /// An item "gun" in layer 0 of the slot at 2, 3 becomes "2-3-gun-0".
    /// </summary>
    public static string SerializeItems(ShipData ship) =>
        string.Join(',', Items(ship).Select(item => $"{item.Slot.coords.x}-{item.Slot.coords.y}-{item.Item}-{item.Layer}"));

    /// <summary>
    /// A captain that the profile does not know counts as level 0, as in "c1/0".
    /// </summary>
    public static string SerializeCaptain(ShipData ship) =>
        ship.captain.Length == 0 ? "" : $"{ship.captain}/{UserProfile.Instance.GetCaptain(ship.captain)?.upgradeLevel ?? 0}";

    /// <summary>
    /// An item mounted several times is listed once, as its upgrade belongs to the item id.
    /// </summary>
    public static string SerializeItemsUpgrades(ShipData ship) =>
        string.Join(',', Items(ship).Select(item => item.Item).Distinct()
            .Select(id => $"{id}:{UserProfile.Instance.GetItemUpgradeInfo(id).SerializeForTable()}"));

    /// <summary>
    /// Two guns and one sail give "gun:2;sail:1".
    /// </summary>
    public static string GetShipItemsCountInfo(ShipData ship) =>
        string.Join(';', Items(ship).GroupBy(item => item.Item).Select(same => $"{same.Key}:{same.Count()}"));
}
