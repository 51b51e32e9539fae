/*
 * Computes power as a base plus an amount per level or upgrade, for items, a ship and its captain.
 * CalcBuildPower sums the items in all slots and layers and hands that sum to
 * CalcBuildPowerInternal, which adds ship and captain, multiplies by the mode's factor and rounds.
 * Nothing is kept between calls; the numbers come from the template lists.
 */
namespace Brinewake.Core.Builds;

/// <summary>Calculates the power that cards show and matchmaking compares.</summary>
public static class MMUtils
{
    public static float CalcItemPower(string itemTemplateId, IReadOnlyDictionary<string, ItemUpgradeInfo>? itemUpgrades)
    {
        if (Utils.GetTemplateById(itemTemplateId) is not AbstractEquipmentTemplate template) return 0;
        // An item without upgrade data counts as level 1: a base of 10 with 2 per level gives 12,
        // and 16 at level 3.
        return template.mmBasePower + template.mmUpgradePower * (itemUpgrades?.GetValueOrDefault(itemTemplateId)?.level ?? 1);
    }

    public static float CalcShipPower(string shipTemplateId, ICollection<int> shipUpgrades)
    {
        var template = ShipTemplateList.Get(shipTemplateId);
        return template.mmBasePower + template.mmUpgradePower * shipUpgrades.Count;
    }

    public static float CalcCaptainPower(ICaptainInfo? captainInfo)
    {
        if (captainInfo == null) return 0;
        var template = CaptainTemplateList.Get(captainInfo.TemplateId);
        return template.mmBasePower + template.mmUpgradePower * captainInfo.Level;
    }

    /// <summary>
    /// The factor applies to the unrounded sum: (100 + 40 + 10) * 1.5 = 225. Math.Round takes exact
    /// halves to the even number.
    /// </summary>
    public static int CalcBuildPowerInternal(string shipTemplateId, ICollection<int> shipUpgrades, ICaptainInfo? captainInfo, float unitsPower,
        MMGamemode mmGamemode) =>
        (int)Math.Round((CalcShipPower(shipTemplateId, shipUpgrades) + unitsPower + CalcCaptainPower(captainInfo))
            * MMGameModeSettingsList.Get(mmGamemode).powerMult);

    public static int CalcBuildPower(string shipTemplateId, ICollection<int> shipUpgrades, ICaptainInfo? captainInfo, IEnumerable<IShipSlot> items,
        IReadOnlyDictionary<string, ItemUpgradeInfo>? itemUpgrades, MMGamemode mmGamemode)
    {
        // The placeholder is replaced before empty items are dropped, so without a captain it adds
        // nothing.
        var power = items.SelectMany(slot => Enumerable.Range(0, slot.LayersCount).Select(slot.Item))
            .Select(item => item == EquipmentTemplate.CAPTAIN_SLOT ? UnitOf(captainInfo) : item)
            .Where(item => !string.IsNullOrEmpty(item))
            .Sum(item => CalcItemPower(item!, itemUpgrades));
        return CalcBuildPowerInternal(shipTemplateId, shipUpgrades, captainInfo, power, mmGamemode);
    }

    /// <summary>The captain's sailor. A predefined build has a placeholder in his place, and both must show the same power.</summary>
    static string? UnitOf(ICaptainInfo? captain) => captain == null ? null : CaptainTemplateList.Get(captain.TemplateId)?.crewTemplateId;
}
