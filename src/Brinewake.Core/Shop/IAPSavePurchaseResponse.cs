/*
 * Returns the profile's purchases, including the one just recorded.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class IAPSavePurchaseResponse : BaseResponse
{
    [JsonProperty("purchases")] public ServerPurchaseData[]? purchases;
}
