/*
 * Stores one item of a raid ship as JSON, with its cell and health, and converts it for the
 * client.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerRaidShipEquipmentData
{
    [JsonProperty("item_template_id")] public string? itemTemplateId;
    [JsonProperty("health_ratio")] public float healthRatio;
    [JsonProperty("slot_x")] public int slotX;
    [JsonProperty("slot_y")] public int slotY;

    /// <summary>
    /// Looked up by template, so sailors need no mark of their own in the JSON.
    /// </summary>
    public bool IsCrew => CrewTemplateList.Contains(itemTemplateId);

    public RaidShipEquipmentData ToClientData() =>
        new() { itemTemplateId = itemTemplateId ?? "", healthRatio = healthRatio, slotX = slotX, slotY = slotY };
}
