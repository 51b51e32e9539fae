/*
 * Carries the reward of a raid claim, adding nothing to its base.
 */
namespace Brinewake.Core.Raids;

public sealed class RaidClaimRewardResponse : BaseRewardResponse;
