/*
 * Counts fully upgraded captains, with one test deciding both whether an event matters and what is
 * counted.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Captains who cannot learn anything do not count.</summary>
public sealed class UpgradeCaptainsToMax : ToMaxCondition
{
    protected override ItemsEvent.ActionType Action => ItemsEvent.ActionType.UpgradeCaptain;
    protected override bool IsAtMost(ServerProfileData player, AbstractTemplate improved) => improved is CaptainTemplate && HasLearnedAll(player, improved.id);
    /// <summary>
    /// A profile without a captain list counts as 0.
    /// </summary>
    protected override int Count(ServerProfileData player) => player.captains?.Count(captain => HasLearnedAll(player, captain.templateId!)) ?? 0;
    /// <summary>
    /// A maximum level of 1 leaves nothing to learn, so such a captain is excluded first.
    /// </summary>
    static bool HasLearnedAll(ServerProfileData player, string id) => CaptainUpgradeTemplateList.GetMaxLevel(id) != 1 && player.IsCaptainFullyUpgraded(id);
}
