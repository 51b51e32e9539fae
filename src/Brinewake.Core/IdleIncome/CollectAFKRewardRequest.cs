namespace Brinewake.Core.IdleIncome;

public sealed class CollectAFKRewardRequest() : ClosedModeRequest<CollectAFKRewardResponse>("CollectAFKRewardRequest");
