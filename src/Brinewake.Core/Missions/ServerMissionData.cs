/*
 * Carries the state of a mission, achievement, daily task or faction mission as JSON; the property
 * names are what its readers depend on.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

public class ServerMissionData
{
    [JsonProperty("id")] public string? templateId;
    [JsonProperty("progress")] public int value;
    [JsonProperty("completed")] public bool isCompleted;
    [JsonProperty("reward_claimed")] public bool isRewardClaimed;
    [JsonProperty("is_completion_shown")] public bool isCompletionAlreadyShown;
}
