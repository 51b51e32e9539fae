/*
 * Adds up the upgrades of all ships: ships with 2 and 3 of them give 5.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class ShipsUpgradeTotal() : TemplateStateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShip)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.shipUpgrades.Values.Sum(upgrades => upgrades.Count);
}
