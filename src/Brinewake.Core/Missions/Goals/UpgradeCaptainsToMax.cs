/*
 * Recounts the finished captains only when the captain just upgraded is finished too.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts fully upgraded captains, except those without upgrades.</summary>
public sealed class UpgradeCaptainsToMax() : TemplateStateGoal<CaptainTemplate>(ItemsEvent.ActionType.UpgradeCaptain)
{
    protected override bool Counts(ServerProfileData player, CaptainTemplate improved) => HasLearnedAll(player, improved.id);
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) =>
        player.captains.Count(captain => HasLearnedAll(player, captain.templateId!));
    /// <summary>
    /// A maximum level of 1 means there is nothing to upgrade, so such a captain is left out
    /// whatever the profile says about him.
    /// </summary>
    static bool HasLearnedAll(ServerProfileData player, string id) =>
        CaptainUpgradeTemplateList.GetMaxLevel(id) != 1 && player.IsCaptainFullyUpgraded(id);
}
