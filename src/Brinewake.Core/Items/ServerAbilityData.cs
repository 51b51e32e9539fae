/*
 * Refers to an ability by template id, with optional random data.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Items;

public sealed class ServerAbilityData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("@random")] public ServerRandomData? random;
}
