/*
 * Carries the badge flags; its request sets only hasDaily, leaving the other two false.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public sealed class HasTasksWithReadyToClaimRewardResponse : BaseResponse
{
    [JsonProperty("has_missions")] public bool hasMissions;
    [JsonProperty("has_achievements")] public bool hasAchievements;
    [JsonProperty("has_daily")] public bool hasDaily;
}
