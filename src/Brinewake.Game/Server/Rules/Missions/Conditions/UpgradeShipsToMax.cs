/*
 * Counts ships in shipUpgrades with all slots purchased. An UpgradeShip event matters only if its
 * ship has reached that state.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class UpgradeShipsToMax : ToMaxCondition
{
    protected override ItemsEvent.ActionType Action => ItemsEvent.ActionType.UpgradeShip;
    protected override bool IsAtMost(ServerProfileData player, AbstractTemplate improved) => improved is ShipTemplate && player.IsAllShipSlotsPurchased(improved.id);
    protected override int Count(ServerProfileData player) => player.shipUpgrades.Keys.Count(player.IsAllShipSlotsPurchased);
}
