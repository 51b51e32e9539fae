/*
 * Recounts finished items only when the upgraded item has itself become fully upgraded.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class UpgradeItemsToMax() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UpgradeItem)
{
    protected override bool Counts(ServerProfileData player, AbstractEquipmentTemplate improved) => player.IsItemFullyUpgraded(improved.id);
    /// <summary>
    /// Looks only at items with an entry among the upgrades.
    /// </summary>
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.itemUpgrades.Keys.Count(player.IsItemFullyUpgraded);
}
