/*
 * Claims the reward of the mission with the given template id.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public sealed class MissionClaimRewardRequest(string templateId) : ClaimTaskRewardRequest("MissionClaimRewardRequest", TaskType.Mission, templateId)
{
    /// <summary>
    /// Used by Json.NET when it reads a request.
    /// </summary>
    [JsonConstructor] MissionClaimRewardRequest() : this("") { }
}
