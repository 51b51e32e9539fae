namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>How the tasks of a day are put together.</summary>
public sealed class DailyTasksSettingsData
{
    /// <summary>How many of each difficulty.</summary>
    [Column("difficulty_settings")] public Dictionary<string, int> DifficultySettings = [];
    /// <summary>How many at least of each activity.</summary>
    [Column("min_tasks_by_activity_settings")] public Dictionary<string, int> MinTasksByActivitySettings = [];
}
