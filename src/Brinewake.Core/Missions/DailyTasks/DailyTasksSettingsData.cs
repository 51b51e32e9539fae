namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>How the tasks of a day are chosen.</summary>
public sealed class DailyTasksSettingsData
{
    /// <summary>Number of tasks by difficulty.</summary>
    [Column("difficulty_settings")] public Dictionary<string, int> DifficultySettings = [];
    /// <summary>Minimum number of tasks by activity.</summary>
    [Column("min_tasks_by_activity_settings")] public Dictionary<string, int> MinTasksByActivitySettings = [];
}
