using Newtonsoft.Json;

namespace Brinewake.Core.Shop;

/// <summary>The last contents of the shop.</summary>
public sealed class ShopGetDataResponse : BaseResponse
{
    [JsonProperty("expiration_time")] public long expirationTime;
}
