using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>What the shop last offered.</summary>
public sealed class ShopGetDataResponse : BaseResponse
{
    [JsonProperty("expiration_time")] public long expirationTime;
}
