/*
 * Carries an ability's template id and random data in JSON; either can be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerAbilityData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("@random")] public ServerRandomData? random;
}
