/*
 * Claims a mission's reward by template id. Json.NET uses the private constructor.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.TaskOperations;

public sealed class MissionClaimRewardRequest(string templateId) : ClaimTaskRewardRequest("MissionClaimRewardRequest", TaskType.Mission, templateId)
{
    [JsonConstructor] MissionClaimRewardRequest() : this("") { }
}
