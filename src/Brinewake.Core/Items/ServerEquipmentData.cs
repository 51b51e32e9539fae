/*
 * Describes an owned item in JSON. Keys that are absent leave null, and a missing level stays 0,
 * not 1 as in AbstractEquipmentData.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerEquipmentData
{
    [JsonProperty("@etype")] public string? type;
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("@random")] public ServerRandomData? random;
    [JsonProperty("@euid")] public string? id;
    [JsonProperty("level")] public int level;
    [JsonProperty("abilities")] public ServerAbilityData[]? abilities;
    [JsonProperty("rarity_ability")] public ServerAbilityData? rarityAbility;
}
