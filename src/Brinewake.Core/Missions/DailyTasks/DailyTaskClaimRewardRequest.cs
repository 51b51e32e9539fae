/*
 * Binds the shared claim logic to daily tasks; deserialization uses the private constructor, then
 * sets templateId.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTaskClaimRewardRequest(string templateId)
    : ClaimTaskRewardRequest("DailyTaskClaimRewardRequest", TaskType.DailyTask, templateId)
{
    [JsonConstructor] DailyTaskClaimRewardRequest() : this("") { }
}
