/*
 * Stores one gear piece of a raid ship as JSON; a missing template id reaches the client as empty
 * text.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidShipGearData
{
    [JsonProperty("type")] public GearType type;
    [JsonProperty("template_id")] public string? templateId;

    public RaidShipGearData ToClientData() => new() { type = type, templateId = templateId ?? "" };
}
