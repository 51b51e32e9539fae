/*
 * Claims a daily task's reward by template id. Json.NET creates the request through the private
 * constructor.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.TaskOperations;

public sealed class DailyTaskClaimRewardRequest(string templateId) : ClaimTaskRewardRequest("DailyTaskClaimRewardRequest", TaskType.DailyTask, templateId)
{
    [JsonConstructor] DailyTaskClaimRewardRequest() : this("") { }
}
