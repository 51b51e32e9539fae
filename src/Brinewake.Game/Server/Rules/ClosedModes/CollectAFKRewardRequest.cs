/*
 * Sends the AFK reward claim by name alone and expects a CollectAFKRewardResponse.
 */
namespace Brinewake.Server.Rules.ClosedModes;

public sealed class CollectAFKRewardRequest() : ClosedModeRequest<CollectAFKRewardResponse>("CollectAFKRewardRequest");
