/*
 * Has MissionsManager generate new daily tasks before the answer is built, so that the container
 * already holds them.
 */
namespace Brinewake.Core.Developers;

public sealed class ResetDailyTasksRequest() : DeveloperRequest("ResetDailyTasksRequest")
{
    protected override BaseResponse Run(SimulatorProfileContainer container)
    {
        MissionsManager.GenerateNewDailyTasks(container);
        return new DailyTasksGetDataResponse(container, isTaskChanged: true);
    }
}
