using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

public sealed class RaidShipRepairRequest(int shipIndex) : ClosedModeRequest<BaseResponse>("RaidShipRepairRequest")
{
    [JsonProperty("ship_index")] public int shipIndex = shipIndex;

    [JsonConstructor] RaidShipRepairRequest() : this(0) { }
}
