using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class GetEverydayProductsResponse : BaseResponse
{
    /// <summary>By product id: whether it was bought, and its contents.</summary>
    [JsonProperty("rewards")] public Dictionary<string, Tuple<bool, ServerReward>> rewards = [];
}
