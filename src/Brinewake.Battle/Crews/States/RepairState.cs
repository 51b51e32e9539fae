/*
 * Works on a repair, a fire or a shield for as long as the sailor stays in place and the task has
 * work left. Each Update refreshes the crew state from the current task, then Work advances that
 * task and reports whether to stay.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class RepairState : AbstractCrewState
{
    public override CrewState Type => CrewState.Repairing;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.bodyPosition = Crew.BodyPosition.Sitting;
        UpdateRepairState(crew);
    }

    static void UpdateRepairState(Crew crew) =>
        crew.ChangeState(crew.currentTask is AbstractItemRepairTask ? CrewState.CannonRepair : CrewState.Repairing);

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (crew.currentTask == null || !IsInPlace(crew)) return new IdleState();
        UpdateRepairState(crew);
        return Work(crew, crew.currentTask, deltaTime) ? null : new IdleState();
    }

    /// <summary>Returns whether there is more to do here.</summary>
    bool Work(Crew crew, AbstractCrewTask task, float deltaTime)
    {
        // Each task is advanced before its end is checked, so the step that finishes it also ends
        // this state. Other kinds of task end it at once.
        switch (task)
        {
            case AbstractRepairTask repair:
                TryStartTask(crew, repair);
                repair.Perform(deltaTime);
                RotateToOpponentShip(deltaTime);
                return !repair.NeedChangeTargetNode;
            case FireExtinguishTask extinguish:
                extinguish.Perform(crew, deltaTime);
                RotateToPosition(extinguish.Fire.node.Position, deltaTime);
                return !extinguish.Fire.Extinguished;
            case ShieldRebuildTask rebuild:
                rebuild.Execute(deltaTime);
                return !rebuild.IsCompleted;
            default: return false;
        }
    }

    static void TryStartTask(Crew crew, AbstractRepairTask repair)
    {
        // Started keeps the buff from being applied again on every step of the same repair.
        if (repair.Started) return;
        crew.GetBattleAbility<RepairBuff>()?.Apply();
        repair.Start();
    }
}
