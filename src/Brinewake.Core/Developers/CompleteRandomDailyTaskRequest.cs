/*
 * Has MissionsManager complete a daily task first, so that the answer is built from the container
 * after that change.
 */
namespace Brinewake.Core.Developers;

public sealed class CompleteRandomDailyTaskRequest() : DeveloperRequest("CompleteRandomDailyTaskRequest")
{
    protected override BaseResponse Run(SimulatorProfileContainer container)
    {
        MissionsManager.CheatCompleteRandomDailyTask(container);
        return new DailyTasksGetDataResponse(container, isTaskChanged: true);
    }
}
