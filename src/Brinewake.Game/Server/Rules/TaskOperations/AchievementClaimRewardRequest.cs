/*
 * Claims an achievement's reward by template id. Json.NET creates the request through the private
 * constructor.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.TaskOperations;

public sealed class AchievementClaimRewardRequest(string templateId) : ClaimTaskRewardRequest("AchievementClaimRewardRequest", TaskType.Achievement, templateId)
{
    [JsonConstructor] AchievementClaimRewardRequest() : this("") { }
}
