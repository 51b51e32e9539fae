/*
 * Extends a stored mission with a nullable reward.
 */
using Newtonsoft.Json;

namespace Brinewake.Profile.Document;

public sealed class ServerDailyTaskData : ServerMissionData
{
    [JsonProperty("reward")] public ServerReward? reward;

    public ServerDailyTaskData() { }

    /// <summary>
    /// Copies the five mission fields and leaves reward null, so it has to be set separately.
    /// </summary>
    public ServerDailyTaskData(ServerMissionData mission) =>
        (templateId, value, isCompleted, isRewardClaimed, isCompletionAlreadyShown) =
        (mission.templateId, mission.value, mission.isCompleted, mission.isRewardClaimed, mission.isCompletionAlreadyShown);
}
