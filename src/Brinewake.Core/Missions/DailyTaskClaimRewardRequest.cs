/*
 * Fixes the request id and task type; Newtonsoft.Json starts with an empty templateId and fills
 * it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public sealed class DailyTaskClaimRewardRequest(string templateId) : ClaimTaskRewardRequest("DailyTaskClaimRewardRequest", TaskType.DailyTask, templateId)
{
    [JsonConstructor] DailyTaskClaimRewardRequest() : this("") { }
}
