/*
 * Sums item upgrades from the profile. Level 1 is the start, so levels 1 and 5 give 4.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class ItemsUpgradeTotal() : TemplateStateGoal<AbstractEquipmentTemplate>(ItemsEvent.ActionType.UpgradeItem)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.itemUpgrades.Values.Sum(item => item.level - 1);
}
