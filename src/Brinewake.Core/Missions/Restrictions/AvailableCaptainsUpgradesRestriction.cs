/*
 * Counts upgrades left on captains that are not temporary; a captain the player lacks counts with
 * the full maximum.
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class AvailableCaptainsUpgradesRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) =>
        CaptainTemplateList.AllFiltered(captain => !captain.IsTemporary)
            .Select(captain => captain.MaximumUpgradeLevel - (player.GetCaptain(captain.id)?.upgradeLevel ?? 0));
}
