/*
 * Finds the tasks that reached their target in this battle and makes a hidden row for each while
 * base.Init checks the conditions. StepProcess then reveals the rows one at a time, filling each
 * bar from the old share to the new before the next appears, and Leave closes them together.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows the daily tasks that the battle completed.</summary>
public sealed class MissionsStep : DebriefingStep
{
    const float HeadSeconds = 0.1f, RowSeconds = 0.7f, FillSeconds = 0.3f;

    readonly List<DebriefingDailyTask> debriefingDailyTasks = [];

    public required SceneObject gameResultRT, missionsTitleRT, dailyTasksContainer;
    public required Template<DebriefingDailyTask> dailyTaskPanelPrefab;

    public override void CheckConditions()
    {
        // Pairs old and new state by template. With a target of 5, going from 3 to 5 counts; 3 to
        // 4 doesn't, nor does a task that was already at 5.
        foreach (var old in debriefing.EndParams.oldTasks)
            foreach (var task in UserProfile.DailyTasks)
                if (task.templateId == old.templateId && old.value < task.TargetValue && task.value >= task.TargetValue) AddRow(old, task);
        NeedShowThisStep = debriefingDailyTasks.Count > 0;
    }

    void AddRow(DailyTaskData before, DailyTaskData now)
    {
        var row = dailyTaskPanelPrefab.Copy(dailyTasksContainer);
        row.Init(before, now);
        row.panel.Active = false;
        debriefingDailyTasks.Add(row);
    }

    public override void Init(BattleDebriefing debriefing, IAudioService? audioPlayer, int stepIndex)
    {
        base.Init(debriefing, audioPlayer, stepIndex);
        // base.Init has created the rows, so their count is known here.
        StepTime = ShowFinishTime + HeadSeconds + RowSeconds * debriefingDailyTasks.Count;
    }

    public override void ResetAll() => missionsTitleRT.Active = false;

    protected override IEnumerator<Wait> StepProcess()
    {
        gameResultRT.Active = false;
        EnableRT(missionsTitleRT);
        yield return WaitSeconds(HeadSeconds);
        foreach (var row in debriefingDailyTasks)
        {
            yield return EnableRT(row.panel);
            yield return Run(AddProgress(row));
        }
    }

    protected override IEnumerator<Wait> Leave()
    {
        foreach (var row in Enumerable.Reverse(debriefingDailyTasks)) DisableRT(row.panel);
        yield return DisableRT(missionsTitleRT);
    }

    IEnumerator<Wait> AddProgress(DebriefingDailyTask row)
    {
        var filling = Tween(row.Before, row.Now, TweenTime(FillSeconds), row.ShowProgress);
        yield return WaitSeconds(FillSeconds);
        // The tween and the wait run separately, so this makes sure the bar has arrived before the
        // result appears.
        filling.Complete();
        row.ShowResult();
        ScalePunchRT(row.valueText.Object);
    }
}
