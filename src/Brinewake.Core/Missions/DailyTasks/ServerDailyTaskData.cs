/*
 * Extends the general mission data with the daily task's own reward and target.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class ServerDailyTaskData : ServerMissionData
{
    [JsonProperty("reward")] public ServerReward? reward;
    /// <summary>Depends on the player's level when the task was given.</summary>
    [JsonProperty("target")] public int target;

    public ServerDailyTaskData() { }

    /// <summary>
    /// Copies field by field, so a new field in ServerMissionData must be added here; the caller
    /// sets reward and target.
    /// </summary>
    public ServerDailyTaskData(ServerMissionData mission) =>
        (templateId, value, isCompleted, isRewardClaimed, isCompletionAlreadyShown) =
        (mission.templateId, mission.value, mission.isCompleted, mission.isRewardClaimed, mission.isCompletionAlreadyShown);
}
