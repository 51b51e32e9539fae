/*
 * Groups the shop state saved with a player: purchase times, daily products and the adaptive ship
 * offer. As a struct it starts with these null, so readers must handle null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>The player's shop history.</summary>
public struct ProductsInfo
{
    [JsonProperty("last_purchase_time")] public Dictionary<string, long>? freeProductsLastGet;
    /// <summary>Today's products, and whether each was bought.</summary>
    [JsonProperty("everyday_products")] public Dictionary<string, Tuple<bool, ServerReward>>? everydayProducts;
    [JsonProperty("everyday_products_refresh_time")] public long everydayProductsRefreshTime;
    [JsonProperty("adaptive_ship_offer")] public ServerShipAdaptiveOfferData? adaptiveShipOfferData;
}
