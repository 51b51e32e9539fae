namespace Brinewake.Core.Factions;

public sealed class FactionClaimRewardRequest() : ClosedModeRequest<FactionClaimRewardResponse>("FactionClaimRewardRequest");
