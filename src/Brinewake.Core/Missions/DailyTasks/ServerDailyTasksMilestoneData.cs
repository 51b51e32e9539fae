/*
 * Is the JSON form of a milestone, filled by DailyTasksMilestone with its values unchanged,
 * including whether it was claimed.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class ServerDailyTasksMilestoneData
{
    [JsonProperty("id")] public int id;
    [JsonProperty("template_id")] public string? templateId;
    [JsonProperty("reward_claimed")] public bool isRewardClaimed;
    [JsonProperty("is_available")] public bool isAvailable;
    [JsonProperty("points_to_earn")] public int pointsToEarn;
}
