namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class MoveToEmptyNodeTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.MoveToEmptyNode;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new MoveToEmptyNodeTask(this, crew);

    /// <summary>Enemies in the same place cannot strike each other. If they reach nobody else, one of them has to step aside.</summary>
    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        var (sailor, node) = (crew.CrewNode, crew.CrewNode.CurrentNode);
        var (own, enemies) = (node.PlayerStandingCrewCount, node.EnemyStandingCrewCount);
        if (!sailor.isPlayer) (own, enemies) = (enemies, own);
        return own > 1 && sailor.LinkedItemNode == null || enemies > 0 && sailor.graph.SelectNearestEnemyCrew(sailor) == null;
    }
}
