namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows the daily tasks advanced by the battle.</summary>
public sealed class MissionsStep : DebriefingStep
{
    const float HeadSeconds = 0.3f, RowSeconds = 1.2f, FillSeconds = 0.3f;

    readonly List<DebriefingDailyTask> debriefingDailyTasks = [];

    public required SceneObject gameResultRT, missionsTitleRT, dailyTasksContainer;
    public required Template<DebriefingDailyTask> dailyTaskPanelPrefab;

    public override void CheckConditions()
    {
        foreach (var old in debriefing.EndParams.oldTasks)
            foreach (var task in UserProfile.DailyTasks)
                if (task.templateId == old.templateId && old.value < task.value) AddRow(old, task);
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
        StepTime = ShowFinishTime + HeadSeconds + RowSeconds * debriefingDailyTasks.Count;
    }

    public override void ResetAll() => missionsTitleRT.Active = false;

    protected override IEnumerator<Wait> StepProcess()
    {
        gameResultRT.Active = false;
        yield return EnableRT(missionsTitleRT);
        foreach (var row in debriefingDailyTasks)
        {
            yield return EnableRT(row.panel);
            yield return Run(AddProgress(row));
        }
        yield return Run(StayUntilSeen());
        foreach (var row in Enumerable.Reverse(debriefingDailyTasks)) DisableRT(row.panel);
        yield return DisableRT(missionsTitleRT);
        yield return Wait.Frame;
        IsPlaying = false;
    }

    IEnumerator<Wait> AddProgress(DebriefingDailyTask row)
    {
        var filling = Tween(row.Before, row.Now, TweenTime(FillSeconds), row.ShowProgress);
        yield return WaitSeconds(FillSeconds);
        if (!filling.Done) filling.Complete();
        row.ShowResult();
        yield return ScalePunchRT(row.valueText.Object);
        yield return WaitSeconds(0.2f);
    }
}
