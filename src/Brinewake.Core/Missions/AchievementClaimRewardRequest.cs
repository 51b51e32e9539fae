/*
 * Claims an achievement's reward through ClaimTaskRewardRequest, to which it passes the
 * achievement task type.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public sealed class AchievementClaimRewardRequest(string templateId)
    : ClaimTaskRewardRequest("AchievementClaimRewardRequest", TaskType.Achievement, templateId)
{
    [JsonConstructor] AchievementClaimRewardRequest() : this("") { }
}
