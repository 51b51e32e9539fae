/*
 * Takes one count per table row, the row's maximum minus the player's level of that parameter.
 * Equipment without stored upgrades starts at 0, so a maximum of 5 leaves 5.
 */
namespace Brinewake.Core.Missions.Restrictions;

/// <summary>Counts upgrades of single parameters, not <see cref="AvailableItemLevelsRestriction">levels</see>.</summary>
public sealed class AvailableItemUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        EquipmentUpdateTemplateList.Iterator
            .Select(row =>
                row.maxLevel - (player.itemUpgrades.GetValueOrDefault(row.equipmentId)?.GetStatUpgradeLevel(Utils.WriteEnum(row.parameter)) ?? 0));
}
