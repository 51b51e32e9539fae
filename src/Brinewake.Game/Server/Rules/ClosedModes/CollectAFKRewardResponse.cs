/*
 * Adds the AFK time to the common reward response.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.ClosedModes;

public sealed class CollectAFKRewardResponse : BaseRewardResponse
{
    [JsonProperty("afk_time")] public long afkTime;
}
