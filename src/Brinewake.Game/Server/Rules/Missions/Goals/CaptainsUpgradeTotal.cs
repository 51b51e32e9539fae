/*
 * Sums captain upgrades from the profile. Level 1 is the start, so levels 1, 3 and 4 give 5.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class CaptainsUpgradeTotal() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UpgradeCaptain)
{
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.captains.Sum(captain => captain.upgradeLevel - 1);
}
