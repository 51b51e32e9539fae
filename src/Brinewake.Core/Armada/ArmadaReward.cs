/*
 * Ties a rating to the reward tag granted on reaching it.
 */
namespace Brinewake.Core.Armada;

public sealed class ArmadaReward : AbstractTemplate
{
    [Column("rating_to_reach")] public int ratingToReach;
    [Column("reward")] public string rewardTag = "";
}
