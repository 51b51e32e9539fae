namespace Brinewake.Core.Missions.DailyTasks;

/// <summary>Returns the daily tasks; the first request on a new day creates new ones.</summary>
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
