/*
 * Reads a piece of raid gear from JSON and converts it for the client.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidShipGearData
{
    [JsonProperty("type")] public GearType type;
    [JsonProperty("template_id")] public string? templateId;

    /// <summary>
    /// A missing template id becomes an empty string, so the client object does not receive null.
    /// </summary>
    public RaidShipGearData ToClientData() => new() { type = type, templateId = templateId ?? "" };
}
