/*
 * Answers a claim with just the members of the reward response.
 */
namespace Brinewake.Server.Rules.TaskOperations;

public sealed class MissionClaimRewardResponse : BaseRewardResponse;
