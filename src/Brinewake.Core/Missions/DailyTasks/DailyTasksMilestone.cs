using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>A reward for the points of a day's tasks. It becomes available once the previous one was requested.</summary>
public sealed class DailyTasksMilestone
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("template_id")] public string? TemplateId;
    [JsonProperty("reward_claimed")] public bool IsRewardClaimed;
    [JsonProperty("is_available")] public bool IsAvailable;
    [JsonProperty("points_to_earn")] public int PointsToEarn;

    public bool IsRewardCanBeClaimed(int dailyTaskPoints) => IsAvailable && !IsRewardClaimed && dailyTaskPoints >= PointsToEarn;

    public ServerDailyTasksMilestoneData ToServerDailyTasksMilestoneData() =>
        new() { id = Id, templateId = TemplateId, isRewardClaimed = IsRewardClaimed, isAvailable = IsAvailable, pointsToEarn = PointsToEarn };
}
