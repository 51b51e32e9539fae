/*
 * Returns the counted, capped absence; reward stays unset when too short.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.IdleIncome;

public sealed class CollectAFKRewardResponse : BaseRewardResponse
{
    [JsonProperty("afk_time")] public long afkTime;
}
