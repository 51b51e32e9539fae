namespace Brinewake.Core.Missions.Goals;

/// <summary>Met once all tasks of the day are complete. If this goal belongs to one of them, that task itself is ignored.</summary>
public abstract class AbstractCompleteDailyTasks : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Common;
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.CompleteDailyTask && IsAllDone(happened.playerData);

    protected bool IsAllDone(SimulatorProfileContainer? data) =>
        data?.dailyTasks?.tasks is { Length: > 0 } tasks && Array.TrueForAll(tasks, task => task.IsCompleted || task.IsBaseConditionEquals(this));
}
