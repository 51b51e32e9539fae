/*
 * Draw uses up its own copies of the configured counts: Take lowers them for each task drawn for
 * an activity, and what then remains of each difficulty is filled without regard to activity. An
 * instance therefore serves one draw.
 */
namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>Chooses the tasks of one day: first the minimum of each activity, then whatever is missing of each difficulty.</summary>
sealed class DailyTasksDraw(ServerProfileData profile, DailyTask[]? yesterday)
{
    /// <summary>
    /// Places in a candidate list start at 0, so -1 cannot be one.
    /// </summary>
    const int Nothing = -1;

    readonly Dictionary<string, int> difficulties = new(DailyTasksSettings.Data.DifficultySettings),
        activities = new(DailyTasksSettings.Data.MinTasksByActivitySettings);
    /// <summary>
    /// Holds only enabled tasks, so a disabled task never brings in its replacement.
    /// </summary>
    readonly HashSet<string> outOfReach =
        [.. DailyTaskTemplateList.AllFiltered(task => task.enabled && !task.IsAvailable(profile)).Select(task => task.id)];
    readonly List<DailyTaskTemplate> drawn = [];

    public List<DailyTaskTemplate> Draw()
    {
        // Activities with the smallest choice come first.
        foreach (var activity in activities.Keys.OrderBy(DailyTaskTemplateList.GetDifficultiesCountByActivityTag).ThenBy(_ => Utils.Random())
            .ToArray())
            DrawActivity(activity);
        // If 3 easy tasks are wanted and the activities took 2, one more is drawn here.
        foreach (var (difficulty, lacking) in difficulties)
            if (lacking > 0) DrawDifficulty(difficulty, lacking);
        return drawn;
    }

    /// <summary>
    /// Without tasks from yesterday, preventConsecutiveDays rules out nothing.
    /// </summary>
    bool IsPossible(DailyTaskTemplate task) =>
        !drawn.Contains(task) && !outOfReach.Contains(task.id)
        && !(task.preventConsecutiveDays && yesterday?.Any(former => former.TemplateId == task.id) == true)
        && (task.replaceForTasks.Length == 0 || task.replaceForTasks.Any(outOfReach.Contains));

    /// <summary>
    /// Keys are places in the list, so removing one leaves the others valid.
    /// </summary>
    static Dictionary<int, int> Weights(List<DailyTaskTemplate> tasks) =>
        Enumerable.Range(0, tasks.Count).ToDictionary(place => place, place => tasks[place].weight);

    void DrawActivity(string activity)
    {
        var candidates = (DailyTaskTemplateList.GetTasksByActivityTag(activity) ?? [])
            .FindAll(task => difficulties.GetValueOrDefault(task.difficultyTag) > 0 && IsPossible(task));
        var weights = Weights(candidates);
        // The count may already be lowered by tasks drawn for other activities. The loop also ends
        // when no place is drawn, leaving the minimum unmet.
        for (var lacking = activities[activity]; lacking > 0
            && Utils.GetRandomObjectAccordingProbability(weights, Nothing) is not Nothing and var place;)
        {
            weights.Remove(place);
            // Candidates were filtered before the loop, so an earlier pick may have used up this
            // difficulty. The candidate is dropped without counting towards the activity.
            if (difficulties[candidates[place].difficultyTag] < 1) continue;
            Take(candidates[place]);
            lacking--;
        }
    }

    /// <summary>
    /// A task counts towards all its activities, so one with two tags lowers both; those counts may
    /// fall below zero.
    /// </summary>
    void Take(DailyTaskTemplate task)
    {
        drawn.Add(task);
        difficulties[task.difficultyTag]--;
        foreach (var activity in task.activityTags)
            if (activities.ContainsKey(activity)) activities[activity]--;
    }

    void DrawDifficulty(string difficulty, int lacking)
    {
        var candidates = (DailyTaskTemplateList.GetTasksByDifficultyTag(difficulty) ?? []).FindAll(IsPossible);
        // Adds directly instead of through Take, because Draw is enumerating the difficulties at
        // this point.
        foreach (var place in Utils.GetRandomDistinctObjectsAccordingProbability(Weights(candidates), Nothing, lacking))
            if (place != Nothing) drawn.Add(candidates[place]);
    }
}
