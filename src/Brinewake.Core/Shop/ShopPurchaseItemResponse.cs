using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class ShopPurchaseItemResponse : BaseRewardResponse
{
    /// <summary>When the player took this free product; null for others.</summary>
    [JsonProperty("taken_time", NullValueHandling = NullValueHandling.Ignore)] public long? takenTime;
}
