namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class MoveToEmptyNodeTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.MoveToEmptyNode;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new MoveToEmptyNodeTask(this, crew);

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        var node = crew.CrewNode.CurrentNode;
        return crew.CrewNode.LinkedItemNode == null && (crew.CrewNode.isPlayer ? node.PlayerStandingCrewCount : node.EnemyStandingCrewCount) > 1;
    }
}
