/*
 * Sends the chosen faction's id and expects only a plain BaseResponse.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class FactionSelectRequest(string factionId) : ClosedModeRequest<BaseResponse>("FactionSelectRequest")
{
    [JsonProperty("faction_id")] public string factionId = factionId;

    /// <summary>
    /// Json.NET starts from an empty id, then sets the one in the JSON.
    /// </summary>
    [JsonConstructor] FactionSelectRequest() : this("") { }
}
