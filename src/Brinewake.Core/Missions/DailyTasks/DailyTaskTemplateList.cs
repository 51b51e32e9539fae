/*
 * Indexes the enabled daily tasks by activity and difficulty, so that the daily draw can fetch its
 * candidates directly. A tag without tasks gives null, which callers must handle.
 */
namespace Brinewake.Core.Missions.DailyTasks;

public sealed class DailyTaskTemplateList : AbstractTemplateList<DailyTaskTemplateList, DailyTaskTemplate>
{
    // Disabled tasks are in neither index.
    readonly Dictionary<string, List<DailyTaskTemplate>> byActivity = [], byDifficulty = [];

    protected override bool InvalidDataShowError => true;

    public static List<DailyTaskTemplate>? GetTasksByActivityTag(string tag) => Instance.byActivity.GetValueOrDefault(tag);
    public static List<DailyTaskTemplate>? GetTasksByDifficultyTag(string tag) => Instance.byDifficulty.GetValueOrDefault(tag);
    /// <summary>
    /// An activity with three easy tasks and one hard one gives 2; an unknown activity gives 0.
    /// </summary>
    public static int GetDifficultiesCountByActivityTag(string tag) =>
        GetTasksByActivityTag(tag)?.DistinctBy(task => task.difficultyTag).Count() ?? 0;

    /// <summary>
    /// Requires one argument per restriction and known restriction names, because ReadData pairs
    /// them by position.
    /// </summary>
    protected override bool CheckDataIsValid(IReadOnlyDictionary<string, string> row) =>
        AbstractMissionTemplate.IsValid(row)
        && AbstractMissionTemplate.List(row, "restrictions") is var restrictions
        && restrictions.Length == AbstractMissionTemplate.List(row, "restrictions_args").Length
        && Array.TrueForAll(restrictions, MissionRestrictionDataList.Contains);

    /// <summary>
    /// A task is entered once for each activity tag, but under a single difficulty.
    /// </summary>
    protected override void ItemAdded(DailyTaskTemplate item)
    {
        if (!item.enabled) return;
        foreach (var tag in item.activityTags) byActivity.Entry(tag).Add(item);
        byDifficulty.Entry(item.difficultyTag).Add(item);
    }

    /// <summary>
    /// The indexes must be emptied too, or they would keep tasks from before the clearing.
    /// </summary>
    protected override void OnClear()
    {
        byActivity.Clear();
        byDifficulty.Clear();
    }
}
