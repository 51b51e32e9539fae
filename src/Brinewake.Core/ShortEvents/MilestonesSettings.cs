/*
 * Holds the columns from which ShortEventTemplate builds its milestones' reward tags and point
 * thresholds.
 */
namespace Brinewake.Core.ShortEvents;

public sealed class MilestonesSettings
{
    [Column("reward_tag_prefix")] public string rewardTagPrefix = "";
    /// <summary>Points between two milestones.</summary>
    [Column("reward_points_step")] public int rewardPointsStep;
}
