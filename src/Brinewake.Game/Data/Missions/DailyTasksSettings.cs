/*
 * Holds a single settings object read from JSON, not a list of entries. Load fills this instance
 * only; readers of Data see the result once HandOver has made the instance current.
 */
using System.Text.Json;

namespace Brinewake.Data.Missions;

public sealed class DailyTasksSettings : ITemplateList
{
    static readonly PerWorld<DailyTasksSettings> current = new();

    DailyTasksSettingsData data = new();

    public static DailyTasksSettingsData Data => current.Value.data;

    public bool UseOldDeserialization => false;
    public string GetFileName() => "DailyTasksSettings";
    /// <summary>
    /// Nothing needs emptying, since Load starts from a new data object.
    /// </summary>
    public void Clear() { }
    public void HandOver() => current.Value = this;

    public void Load(Stream stream)
    {
        using var file = JsonDocument.Parse(stream);
        data = new();
        Columns.Read(data, file.RootElement);
    }
}
