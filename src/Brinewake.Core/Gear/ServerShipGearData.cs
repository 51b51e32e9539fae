/*
 * Stores one owned piece of gear in the profile, as its own id and the id of its template.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Gear;

public sealed class ServerShipGearData
{
    [JsonProperty("@euid")] public string? id;
    [JsonProperty("template_id")] public string? templateId;

    public ServerShipGearData() { }
    public ServerShipGearData(string id, string templateId) => (this.id, this.templateId) = (id, templateId);

    public ShipGearData ToClientData() => new(id ?? "", templateId ?? "");
}
