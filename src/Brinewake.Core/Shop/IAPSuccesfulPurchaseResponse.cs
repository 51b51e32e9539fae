using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class IAPSuccesfulPurchaseResponse : BaseRewardResponse
{
    /// <summary>Chests included in the product, if they are shown one by one.</summary>
    [JsonProperty("additional_rewards")] public List<ServerAditionalReward>? additionalRewards;
    [JsonProperty("first_time_purchase")] public bool firstTimePurchase = true;
    [JsonProperty("used_sales")] public List<string> usedSales = [];
    [JsonProperty("ship_adaptive_offer")] public ServerShipAdaptiveOfferData? shipAdaptiveOffer;
}
