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
        return own > 1 && (sailor.LinkedItemNode == null || IsInTheWay(sailor)) || enemies > 0 && sailor.graph.SelectNearestEnemyCrew(sailor) == null;
    }

    /// <summary>
    /// A sailor linked to a gun usually keeps his place. If he has nothing to do there, he leaves it to a mate who serves a gun from it. Of several
    /// idle ones, only the first stays.
    /// </summary>
    static bool IsInTheWay(CrewNode sailor)
    {
        if (sailor.crew.currentTask is not (null or MoveToEmptyNodeTask)) return false;
        var isBeforeHim = true;
        foreach (var mate in sailor.graph.crewNodes)
            if (mate == sailor) isBeforeHim = false;
            else if (mate.isPlayer == sailor.isPlayer && mate.CurrentNode == sailor.CurrentNode && mate is { LinkedItemNode: not null, crew.IsMoving: false }
                && (isBeforeHim || mate.InWeaponSpecialNode()))
                return true;
        return false;
    }
}
