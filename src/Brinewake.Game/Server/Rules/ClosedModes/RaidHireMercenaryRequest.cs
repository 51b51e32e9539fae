/*
 * Sends the raid ship to hire as a mercenary.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class RaidHireMercenaryRequest(ServerRaidShipData? mercenary) : ClosedModeRequest<BaseResponse>("RaidHireMercenaryRequest")
{
    /// <summary>
    /// A null mercenary leaves the key out of the JSON altogether, rather than writing null.
    /// </summary>
    [JsonProperty("mercenary", NullValueHandling = NullValueHandling.Ignore)] public ServerRaidShipData? mercenary = mercenary;

    [JsonConstructor] RaidHireMercenaryRequest() : this(null) { }
}
