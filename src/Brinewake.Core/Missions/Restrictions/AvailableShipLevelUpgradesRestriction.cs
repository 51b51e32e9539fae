/*
 * Counts levels left on ships open to users; a ship without upgrade data is at level 1, not 0.
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class AvailableShipLevelUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        ShipTemplateList.AllFiltered(ship => !ship.isUnavailableForUser)
            .Select(ship => ship.MaximumUpgradeLevel - (player.GetShipUpgradeData(ship.id)?.level ?? 1));
}
