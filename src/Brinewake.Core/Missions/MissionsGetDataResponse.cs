/*
 * Carries the missions under the JSON name "tasks", empty unless set.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public sealed class MissionsGetDataResponse : BaseResponse
{
    [JsonProperty("tasks")] public ServerMissionData[] tasks = [];
}
