/*
 * Sums the upgrades of all captains the player has.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class CaptainsUpgradeTotal() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UpgradeCaptain)
{
    /// <summary>
    /// Level 1 is the start, not an upgrade: levels 1, 3 and 4 give 5.
    /// </summary>
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.captains.Sum(captain => captain.upgradeLevel - 1);
}
