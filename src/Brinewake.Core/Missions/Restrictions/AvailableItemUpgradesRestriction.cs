namespace Brinewake.Core.Missions.Restrictions;

public sealed class AvailableItemUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        EquipmentUpdateTemplateList.Iterator
            .Select(row =>
                row.maxLevel - (player.itemUpgrades.GetValueOrDefault(row.equipmentId)?.GetStatUpgradeLevel(Utils.WriteEnum(row.parameter)) ?? 0));
}
