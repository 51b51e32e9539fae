/*
 * Subtracts the number of upgrades the player has on each ship open to users, not the ship's
 * level.
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class AvailableShipsUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        ShipTemplateList.AllFiltered(ship => !ship.isUnavailableForUser).Select(ship => ship.MaxUpgradeLevel - player.GetShipUpgrades(ship.id).Count);
}
