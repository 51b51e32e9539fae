using Newtonsoft.Json;

namespace Brinewake.Core.Factions;

public sealed class FactionSelectRequest(string factionId) : ClosedModeRequest<BaseResponse>("FactionSelectRequest")
{
    [JsonProperty("faction_id")] public string factionId = factionId;

    [JsonConstructor] FactionSelectRequest() : this("") { }
}
