namespace Brinewake.Core.Missions.Goals;

/// <summary>Waits for all tasks of the day. A task of the day that itself waits for the others does not hold itself up.</summary>
public abstract class AbstractCompleteDailyTasks : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Common;
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.CompleteDailyTask && IsAllDone(happened.playerData);

    protected bool IsAllDone(SimulatorProfileContainer? data) =>
        data?.dailyTasks?.tasks is { Length: > 0 } tasks && Array.TrueForAll(tasks, task => task.IsCompleted || task.IsBaseConditionEquals(this));
}
