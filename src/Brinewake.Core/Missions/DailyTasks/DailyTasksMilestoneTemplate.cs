/*
 * Pairs a milestone's required points with the tag that selects its reward.
 */
namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTasksMilestoneTemplate : AbstractTemplate
{
    [Column("required_points")] public int RequiredDailyTaskPoints;
    [Column("reward_tag")] public string RewardTag = "";
}
