namespace Brinewake.Core.ShortEvents;

public sealed class MilestonesSettings
{
    [Column("reward_tag_prefix")] public string rewardTagPrefix = "";
    /// <summary>Points from one milestone to the next.</summary>
    [Column("reward_points_step")] public int rewardPointsStep;
}
