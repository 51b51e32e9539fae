using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

public sealed class RaidStartRequest(IEnumerable<ServerRaidShipData> ships) : ProfileRequest("RaidStartRequest")
{
    [JsonProperty] public List<ServerRaidShipData> ships = [.. ships];

    [JsonConstructor] RaidStartRequest() : this([]) { }
}
