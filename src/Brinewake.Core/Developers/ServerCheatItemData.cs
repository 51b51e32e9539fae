/*
 * Describes an item in JSON under fixed names, so fields can be renamed without changing the
 * format.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

public sealed class ServerCheatItemData
{
    [JsonProperty("type")] public string? type;
    [JsonProperty("template_id")] public string? templateId;
    [JsonProperty("rarity")] public string? rarity;
    [JsonProperty("abilities")] public string[]? abilities;
}
