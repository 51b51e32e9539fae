/*
 * Stores a purchase's shop, product and price as nullable texts in JSON.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

public sealed class ServerPurchaseData
{
    [JsonProperty("shop_id")] public string? shopId;
    [JsonProperty("product_id")] public string? productId;
    [JsonProperty("price")] public string? price;
}
