namespace Brinewake.Core.Raids;

public sealed class RaidClaimRewardRequest() : ClosedModeRequest<RaidClaimRewardResponse>("RaidClaimRewardRequest");
