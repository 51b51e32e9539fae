/*
 * Supplies the shared card with the values of a daily task.
 */
namespace Brinewake.Lobby.Missions;

public sealed class DailyTaskPanel : AbstractMissionCard
{
    /// <summary>
    /// The cast fails on the plain MissionData that a card starts with, so Init must run before the
    /// members below are read.
    /// </summary>
    DailyTaskData Task => (DailyTaskData)Data;

    protected override TaskType TaskType => TaskType.DailyTask;
    protected override AbstractMissionTemplate Template => Task.template;
    protected override int TargetValue => Task.TargetValue;
    protected override string Description => Task.GetDescription();
    protected override (MissionTargetScreen, Dialog) Place => (Task.template.targetScreen, Task.template.targetDialog);
    protected override RewardSummary GetReward() => new(Task.reward);
}
