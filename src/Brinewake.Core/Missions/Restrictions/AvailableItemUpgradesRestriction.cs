namespace Brinewake.Core.Missions.Restrictions;

/// <summary>Counts the levels of items, and the upgrades of their parameters that older tables have instead.</summary>
public sealed class AvailableItemUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        EquipmentUpdateTemplateList.Iterator
            .Select(row =>
                row.maxLevel - (player.itemUpgrades.GetValueOrDefault(row.equipmentId)?.GetStatUpgradeLevel(Utils.WriteEnum(row.parameter)) ?? 0))
            .Concat(ItemUpgradeTemplateList.GetItemWithUpgrades()
                .Select(id => ItemUpgradeTemplateList.GetMaxLevelForItem(id) - (player.itemUpgrades.GetValueOrDefault(id)?.level ?? 1)));
}
