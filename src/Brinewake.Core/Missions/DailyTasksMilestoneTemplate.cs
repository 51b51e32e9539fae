/*
 * Maps a row's required points and reward tag to fields.
 */
namespace Brinewake.Core.Missions;

public sealed class DailyTasksMilestoneTemplate : AbstractTemplate
{
    [Column("required_points")] public int RequiredDailyTaskPoints;
    [Column("reward_tag")] public string RewardTag = "";
}
