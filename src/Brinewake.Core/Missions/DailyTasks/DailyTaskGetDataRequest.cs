namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>The first to ask on a new day gets new tasks.</summary>
public sealed class DailyTaskGetDataRequest() : ProfileRequest("DailyTaskGetDataRequest")
{
    bool isTasksChanged;

    public override bool IsProfileModified() => isTasksChanged;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        isTasksChanged = MissionsManager.NeedGenerateNewDailyTasks(container);
        if (isTasksChanged) MissionsManager.GenerateNewDailyTasks(container);
        return new DailyTasksGetDataResponse(container, isTasksChanged);
    }
}
