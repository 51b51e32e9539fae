/*
 * Returns the fleet order that SwapSlotsRequest has just stored.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class SwapSlotsResponse : BaseResponse
{
    [JsonProperty] public string?[] shipyard = [];
}
