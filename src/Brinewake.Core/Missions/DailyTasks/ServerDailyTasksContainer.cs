/*
 * Keeps a day's tasks and milestones with their refresh time; either array may be null.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Missions.DailyTasks;

public sealed class ServerDailyTasksContainer
{
    [JsonProperty("refreshTime")] public long refreshTime;
    [JsonProperty("tasks")] public DailyTask[]? tasks;
    [JsonProperty("milestones")] public DailyTasksMilestone[]? milestones;
}
