/*
 * Gathers the day's tasks, milestones and points from the profile container into one JSON answer,
 * converting tasks and milestones to their transfer types.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTasksGetDataResponse : BaseResponse
{
    [JsonProperty("tasks")] public ServerDailyTaskData[] tasks = [];
    [JsonProperty("milestones")] public ServerDailyTasksMilestoneData[] milestones = [];
    /// <summary>When the next day's tasks are due.</summary>
    [JsonProperty("reset_time")] public long resetTime;
    [JsonProperty] public bool isTaskChanged;
    [JsonProperty("task_points")] public int taskPoints;

    public DailyTasksGetDataResponse() { }

    public DailyTasksGetDataResponse(SimulatorProfileContainer data, bool isTaskChanged)
    {
        // The container's dailyTasks must exist by now; its task and milestone lists may be null
        // and are then sent as empty arrays.
        var day = data.dailyTasks!;
        tasks = [.. (day.tasks ?? []).Select(task => task.ToServerMissionData())];
        milestones = [.. (day.milestones ?? []).Select(milestone => milestone.ToServerDailyTasksMilestoneData())];
        (resetTime, this.isTaskChanged, taskPoints) = (day.refreshTime, isTaskChanged, data.profile.dailyTaskPoints);
    }
}
