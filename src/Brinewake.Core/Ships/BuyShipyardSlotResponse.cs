/*
 * Returns the number of empty shipyard slots after the purchase.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Ships;

public sealed class BuyShipyardSlotResponse : BaseResponse
{
    [JsonProperty] public int emptySlots;
}
