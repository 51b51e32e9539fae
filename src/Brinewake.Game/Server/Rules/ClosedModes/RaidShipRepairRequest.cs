/*
 * Asks for the repair of one raid ship, chosen by its index.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class RaidShipRepairRequest(int shipIndex) : ClosedModeRequest<BaseResponse>("RaidShipRepairRequest")
{
    [JsonProperty("ship_index")] public int shipIndex = shipIndex;

    /// <summary>
    /// Json.NET starts from index 0, then sets the one in the JSON.
    /// </summary>
    [JsonConstructor] RaidShipRepairRequest() : this(0) { }
}
