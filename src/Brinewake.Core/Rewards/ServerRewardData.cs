/*
 * Carries a reward's template id and random data, either of which may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

public sealed class ServerRewardData
{
    [JsonProperty("@template_id")] public string? templateId;
    [JsonProperty("@random")] public ServerRandomData? random;
}
