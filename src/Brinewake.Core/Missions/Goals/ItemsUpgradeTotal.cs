/*
 * Sums the levels above 1 of all upgraded items: levels 2 and 4 give 4.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class ItemsUpgradeTotal() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UpgradeItem)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.itemUpgrades.Values.Sum(item => item.level - 1);
}
