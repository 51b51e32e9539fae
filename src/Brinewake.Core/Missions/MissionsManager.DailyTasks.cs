/*
 * Keeps the day's tasks and milestones up to date. CheckDailyTasks either generates a new set or
 * drops entries whose templates are gone and binds the remaining tasks to their templates again.
 * Generating resets the points, draws the tasks and only then makes the milestones, because these
 * depend on the points the tasks can yield. The cheat reports its task through the same list and
 * event as normal play.
 */
namespace Brinewake.Core.Missions;

/// <summary>Creates new tasks each UTC day, and milestones for their points.</summary>
public static partial class MissionsManager
{
    /// <summary>This task is never completed by the developers' cheat.</summary>
    const string NeverCompletedByCheat = "daily7";

    /// <summary>
    /// Empty arrays count as missing. Milestones are looked at only while they are enabled, so
    /// switching them on causes a new set to be generated.
    /// </summary>
    public static bool NeedGenerateNewDailyTasks(SimulatorProfileContainer data) =>
        data.dailyTasks is not { tasks.Length: > 0 } day
        || GameParameters.IsDailyTasksMilestonesEnabled && day.milestones is not { Length: > 0 }
        || Utils.GetTimeLeft(day.refreshTime) < 1;

    public static void CheckDailyTasks(SimulatorProfileContainer data)
    {
        if (NeedGenerateNewDailyTasks(data)) GenerateNewDailyTasks(data);
        else
        {
            var day = data.dailyTasks!;
            // The filter also initializes each task it keeps, so it must run exactly once per
            // task; the spread into an array ensures that.
            day.tasks = [.. day.tasks!.Where(IsStillKnown)];
            day.milestones = day.milestones?.Where(milestone => DailyTasksMilestoneTemplateList.Contains(milestone.TemplateId)).ToArray();
        }

        static bool IsStillKnown(DailyTask task)
        {
            if (!DailyTaskTemplateList.TryGetValue(task.TemplateId, out var template)) return false;
            task.Initialize(template);
            return true;
        }
    }

    /// <summary>
    /// Replaces the whole set: points from the old tasks are dropped, and the old tasks serve only
    /// as input to the draw.
    /// </summary>
    public static void GenerateNewDailyTasks(SimulatorProfileContainer data)
    {
        var (day, profile) = (data.dailyTasks ??= new(), data.profile);
        var yesterday = day.tasks;
        day.tasks = null;
        profile.dailyTaskPoints = 0;
        day.tasks = [.. SelectDailyTaskTemplates(profile, yesterday).Select(template => new DailyTask(template, profile))];
        day.milestones = GenerateDailyTasksMilestones(day.tasks.Sum(task => task.Reward!.dailyTaskPoints));
        // Stored as a point in time, not a duration, so it stays valid when the profile is saved
        // and loaded.
        day.refreshTime = Utils.GetCurrentTime() + Utils.GetNextDayTimeLeft();
    }

    public static List<DailyTaskTemplate> SelectDailyTaskTemplates(ServerProfileData serverProfileData, DailyTask[]? yesterdaysTasks) =>
        new DailyTasksDraw(serverProfileData, yesterdaysTasks).Draw();

    /// <summary>
    /// With 100 points from tasks, a minimum of 80 and a count of 4, the spread gives 20, 40, 60
    /// and 80; the milestone for all tasks, if enabled, adds a fifth at 100.
    /// </summary>
    public static DailyTasksMilestone[] GenerateDailyTasksMilestones(int totalPointsFromTasks)
    {
        if (totalPointsFromTasks == 0 || !GameParameters.IsDailyTasksMilestonesEnabled) return [];
        var isSpread = GameParameters.IsDailyTasksMilestonesAutoCalculated;
        var milestones = isSpread ? SpreadMilestones(totalPointsFromTasks) : WrittenMilestones();
        // The spread is capped at the total, so its last milestone may already require all tasks;
        // another would repeat it.
        var isLastForAll = isSpread && GameParameters.DailyTasksMilestonesMinPoints >= totalPointsFromTasks;
        if (GameParameters.IsDailyTasksMilestoneForAllTasksEnabled && !isLastForAll)
            milestones.Add(CreateMilestone(milestones.Count + 1, totalPointsFromTasks));
        return [.. milestones];
    }

    /// <summary>Evenly spaced; the last milestone takes the remainder.</summary>
    static List<DailyTasksMilestone> SpreadMilestones(int total)
    {
        // A total of 70 below a minimum of 80, with a count of 4, gives 17, 34, 51 and 70.
        var (count, last) = (GameParameters.DailyTasksMilestonesCount, Math.Min(GameParameters.DailyTasksMilestonesMinPoints, total));
        return [.. Enumerable.Range(1, count).Select(id => CreateMilestone(id, id == count ? last : last / count * id))];
    }

    static List<DailyTasksMilestone> WrittenMilestones()
    {
        var rows = DailyTasksMilestoneTemplateList.Iterator.OrderBy(row => row.RequiredDailyTaskPoints).ToList();
        // The row with the highest points is left out when GenerateDailyTasksMilestones adds a
        // milestone for all tasks in its place. Without rows the count is -1, which Take treats as
        // zero.
        var count = GameParameters.IsDailyTasksMilestoneForAllTasksEnabled ? rows.Count - 1 : rows.Count;
        return [.. rows.Take(count).Select((row, place) => CreateMilestone(row, place + 1, row.RequiredDailyTaskPoints))];
    }

    static DailyTasksMilestone CreateMilestone(int id, int points) =>
        CreateMilestone(DailyTasksMilestoneTemplateList.GetClosestByPoints(points), id, points);

    /// <summary>
    /// Points below 1, as when the integer division in SpreadMilestones gives 0, are replaced by
    /// the template's own. Only the first milestone starts out available.
    /// </summary>
    static DailyTasksMilestone CreateMilestone(DailyTasksMilestoneTemplate template, int id, int points) =>
        new() { Id = id, TemplateId = template.id, PointsToEarn = points < 1 ? template.RequiredDailyTaskPoints : points, IsAvailable = id == 1 };

    public static void CheatCompleteRandomDailyTask(SimulatorProfileContainer data)
    {
        var open =
            (data.dailyTasks?.tasks ?? []).Where(task => !task.IsCompleted && !task.IsRewardClaimed && task.TemplateId != NeverCompletedByCheat);
        // Without a pick nothing is changed or reported.
        if (Utils.Random(open) is not { } task) return;
        task.CheatSetComplete();
        newProgressDailyTasks.Add(task.ToServerMissionData());
        ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.CompleteDailyTask);
    }
}
