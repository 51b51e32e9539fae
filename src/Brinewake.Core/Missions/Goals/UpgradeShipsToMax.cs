/*
 * Treats a ship as finished when all its slots are purchased, and recounts only when the upgraded
 * ship is.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class UpgradeShipsToMax() : TemplateStateGoal<ShipTemplate>(ItemsEvent.ActionType.UpgradeShip)
{
    protected override bool Counts(ServerProfileData player, ShipTemplate improved) => player.IsAllShipSlotsPurchased(improved.id);
    /// <summary>
    /// Looks only at ships with an entry among the upgrades.
    /// </summary>
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.shipUpgrades.Keys.Count(player.IsAllShipSlotsPurchased);
}
