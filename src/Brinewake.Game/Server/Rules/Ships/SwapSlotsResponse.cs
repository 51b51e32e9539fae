/*
 * Carries the shipyard's slots as an array whose entries may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Ships;

public sealed class SwapSlotsResponse : BaseResponse
{
    [JsonProperty] public string?[] shipyard = [];
}
