using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>An answer with everything that was granted.</summary>
public class BaseRewardResponse : BaseResponse
{
    [JsonProperty("reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? reward;
}
