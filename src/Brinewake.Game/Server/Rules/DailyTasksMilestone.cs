/*
 * Stores a milestone of the daily tasks, with the points it takes and separate flags for being
 * available and being claimed.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules;

public sealed class DailyTasksMilestone
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("template_id")] public string? TemplateId;
    [JsonProperty("reward_claimed")] public bool IsRewardClaimed;
    [JsonProperty("is_available")] public bool IsAvailable;
    [JsonProperty("points_to_earn")] public int PointsToEarn;
}
