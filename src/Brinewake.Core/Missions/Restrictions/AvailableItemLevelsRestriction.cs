/*
 * Counts levels left on upgradable items; an item without a stored upgrade is at level 1, so a
 * maximum of 5 leaves 4.
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class AvailableItemLevelsRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) => ItemUpgradeTemplateList.GetItemWithUpgrades()
        .Select(id => ItemUpgradeTemplateList.GetMaxLevelForItem(id) - (player.itemUpgrades.GetValueOrDefault(id)?.level ?? 1));
}
