/*
 * Sends the raid reward claim by name alone, without fields of its own.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class RaidClaimRewardRequest() : ClosedModeRequest<RaidClaimRewardResponse>("RaidClaimRewardRequest");
