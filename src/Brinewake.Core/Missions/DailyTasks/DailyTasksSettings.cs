/*
 * Keeps one settings record per world: Load reads it into this instance, and Data shows it only
 * after MakeCurrent.
 */
namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTasksSettings : ITemplateList
{
    static readonly PerWorld<DailyTasksSettings> current = new();

    DailyTasksSettingsData data = new();

    public static DailyTasksSettingsData Data => current.Value.data;

    public bool UseOldDeserialization => false;
    public string GetFileName() => "DailyTasksSettings";
    /// <summary>
    /// Nothing to empty, since Load starts with a new record.
    /// </summary>
    public void Clear() { }
    public void MakeCurrent() => current.Value = this;

    public void Load(Stream stream) => TableFile.Read(this, stream, file => Columns.ReadRecord(data = new(), file));
}
