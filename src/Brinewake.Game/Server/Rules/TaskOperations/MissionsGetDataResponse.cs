/*
 * Carries missions as tasks in JSON, an empty array until set.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.TaskOperations;

public sealed class MissionsGetDataResponse : BaseResponse
{
    [JsonProperty("tasks")] public ServerMissionData[] tasks = [];
}
