/*
 * Gives a number of fragments for one entity; a missing count means 0.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerFragmentData
{
    [JsonProperty("entity_type")] public string? type;
    [JsonProperty("entity_id")] public string? id;
    [JsonProperty("count")] public int count;
}
