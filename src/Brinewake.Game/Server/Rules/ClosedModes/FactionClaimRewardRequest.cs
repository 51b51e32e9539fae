/*
 * Sends the faction reward claim by name alone, without fields of its own.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class FactionClaimRewardRequest() : ClosedModeRequest<FactionClaimRewardResponse>("FactionClaimRewardRequest");
