using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class GetEverydayProductsResponse : BaseResponse
{
    /// <summary>By product: whether it was bought, and what it brings.</summary>
    [JsonProperty("rewards")] public Dictionary<string, Tuple<bool, ServerReward>> rewards = [];
}
