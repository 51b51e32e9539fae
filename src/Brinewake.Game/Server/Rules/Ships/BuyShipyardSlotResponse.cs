/*
 * Carries the number of empty slots, 0 until it is set.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Ships;

public sealed class BuyShipyardSlotResponse : BaseResponse
{
    [JsonProperty] public int emptySlots;
}
