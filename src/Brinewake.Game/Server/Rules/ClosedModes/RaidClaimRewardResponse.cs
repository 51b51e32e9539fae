/*
 * Gives the raid reward its own response type without adding fields.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class RaidClaimRewardResponse : BaseRewardResponse;
