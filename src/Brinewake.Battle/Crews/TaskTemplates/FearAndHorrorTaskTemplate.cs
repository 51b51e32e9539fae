namespace Brinewake.Battle.Crews.TaskTemplates;

/// <summary>Not in the task list: the enemy captain's ability assigns these tasks directly.</summary>
public sealed class FearAndHorrorTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.FearAndHorror;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool ShouldBeRemoved() => false;
    protected override bool ExecuteAdditionalCheck(Crew crew) => true;
    public override AbstractCrewTask GenerateTask(Crew crew) => throw new NotSupportedException();
}
