using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

public sealed class RaidHireMercenaryRequest(ServerRaidShipData? mercenary) : ClosedModeRequest<BaseResponse>("RaidHireMercenaryRequest")
{
    [JsonProperty("mercenary", NullValueHandling = NullValueHandling.Ignore)] public ServerRaidShipData? mercenary = mercenary;

    [JsonConstructor] RaidHireMercenaryRequest() : this(null) { }
}
