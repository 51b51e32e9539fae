/*
 * Shows today's tasks from the user profile and requests new ones when they are missing, expired
 * or marked for a refresh. Activate either shows the known tasks or calls Ask, whose answer fades
 * the new rows in through Replace and Appear. Show sorts the tasks and then moves the existing
 * rows if the set is the same, or else builds new ones. OnFrame updates the countdown and notices
 * when the profile has received other tasks.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>Today's tasks: those with a reward to collect first, finished ones last.</summary>
public sealed class DailyTasksList : Component, IMissionList
{
    /// <summary>
    /// A fade must be shorter than the one second between checks in OnFrame, or the next check
    /// would still find the old rows and start another Replace.
    /// </summary>
    const float FadeSeconds = 0.25f, SlideSeconds = 0.22f;

    readonly List<DailyTaskPanel> taskPanels = [];
    Action<MissionTargetScreen, Dialog> goTo = (_, _) => { };
    float updateTimer;
    bool isAsking;

    public required SceneObject loader, timerPanel;
    public required Group tasksPanel;
    public required Template<DailyTaskPanel> panelTemplate;
    public required Text timer;
    public required DailyTasksMilestonesPanel milestonesPanel;

    static long TimeLeft => Utils.GetTimeLeft(UserProfile.RefreshTimeDailyTasks);

    protected override void OnCreated() =>
        this.Listen(GlobalEvents.DailyTaskPointsEarned, () => milestonesPanel.Show(UserProfile.DailyTasksMilestones));

    public void Activate(Action<MissionTargetScreen, Dialog> goTo)
    {
        this.goTo = goTo;
        // Makes the next frame write the countdown at once instead of up to a second later.
        updateTimer = 0;
        timerPanel.Active = UserProfile.HasFunction(Functions.DailyTasks);
        if (!UserProfile.IsDailyTasksShown)
        {
            UserProfile.IsDailyTasksShown = true;
            LocalSaveManager.SaveDailyTasksShown();
        }
        if (UserProfile.DailyTasks.Length > 0 && TimeLeft > 0 && !UserProfile.ForceRefreshDailyTasks) Show();
        else Ask();
    }

    public void Deactivate() => CollectableRewards.AnnounceToday();

    protected override void OnFrame(float seconds)
    {
        // Pauses during a request, whose answer replaces the rows anyway.
        if (isAsking || (updateTimer -= World.RealSeconds) > 0) return;
        updateTimer = 1;
        timer.Value = Utils.FormatTimeForLeague(TimeLeft, false);
        // At midnight, the profile receives new ones.
        if (taskPanels.Exists(panel => !UserProfile.DailyTasks.Contains(panel.Data))) Replace();
    }

    void Ask()
    {
        if (isAsking) return;
        isAsking = true;
        // Rows that are already there stay visible until the answer comes, so the loader is needed
        // only for an empty list.
        loader.Active = taskPanels.Count == 0;
        ServerConnection.GetDailyTask((tasks, milestones, renewal) =>
        {
            UserProfile.OnGetDailyTasks(tasks, milestones, renewal);
            // Reset even if the list is gone, since the refresh flag belongs to the profile and
            // not to this list.
            UserProfile.ForceRefreshDailyTasks = isAsking = false;
            if (this.Exists()) Replace();
        });
    }

    void Replace()
    {
        if (taskPanels.Count > 0) Tween(tasksPanel.Alpha, 0, FadeSeconds, alpha => tasksPanel.Alpha = alpha).Then(Appear);
        else Appear();
    }

    void Appear()
    {
        Show();
        Tween(0, 1, FadeSeconds, alpha => tasksPanel.Alpha = alpha);
    }

    // ---- rows

    void Show()
    {
        loader.Active = false;
        // Claimed is tested first, as a claimed task is completed too. A ready task worth 30
        // points thus comes before an open one worth 10, and a claimed one worth 5 comes last.
        var tasks = UserProfile.DailyTasks.OrderBy(task => task.isRewardClaimed ? 2 : task.isCompleted ? 0 : 1)
            .ThenBy(task => task.reward.dailyTaskPoints).ToArray();
        // Equal counts and a row for each task mean the same set of tasks, so the rows can slide
        // instead of being rebuilt.
        if (tasks.Length == taskPanels.Count && Array.TrueForAll(tasks, task => PanelOf(task) != null)) Reorder(tasks);
        else Rebuild(tasks);
        milestonesPanel.Show(UserProfile.DailyTasksMilestones);
        CollectableRewards.AnnounceToday();
    }

    /// <summary>
    /// Compares ids and not records, because the server may send a new record for the same task.
    /// </summary>
    DailyTaskPanel? PanelOf(MissionData task) => taskPanels.Find(panel => panel.Data.templateId == task.templateId);

    void Rebuild(DailyTaskData[] tasks)
    {
        foreach (var panel in taskPanels) panel.Object.Destroy();
        taskPanels.Clear();
        foreach (var task in tasks)
        {
            var panel = panelTemplate.Copy(tasksPanel.Object);
            // Show runs after a claim to sort the claimed task to the end.
            panel.Init(task, goTo, Show, CollectableRewards.AnnounceToday);
            taskPanels.Add(panel);
        }
    }

    /// <summary>Animates rows to their new positions.</summary>
    void Reorder(DailyTaskData[] tasks)
    {
        // Taken before the indices change, as the old positions are lost afterwards.
        var places = taskPanels.ConvertAll(panel => (panel, panel.Object.Position.Y));
        for (var i = 0; i < tasks.Length; i++)
        {
            var panel = PanelOf(tasks[i])!;
            panel.SetData(tasks[i]);
            panel.Object.Index = i;
        }
        // The size itself is not used; reading it brings the layout up to date for the positions
        // below.
        _ = tasksPanel.Rect.Size;
        // A row that moves from 300 to 100 starts with an offset of 200, where it was before, and
        // slides to 0. Rows that stay in place are skipped.
        foreach (var (panel, before) in places)
            if (before - panel.Object.Position.Y is var way and not 0)
            {
                panel.ExpectHaste();
                Tween(way, 0, SlideSeconds, left => panel.Rect.Offset = new(0, left)).Ease(Ease.OutCubic).Sparing();
            }
    }
}
