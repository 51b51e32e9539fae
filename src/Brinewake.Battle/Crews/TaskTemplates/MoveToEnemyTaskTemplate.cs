/*
 * Sends a sailor towards an enemy he can reach. The check only proves that such an enemy exists,
 * and GenerateTask then picks the nearest one with the same filter.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class MoveToEnemyTaskTemplate : AbstractCrewTaskTemplate
{
    static bool CrewFilter(CrewNode node) => !node.crew.IgnoreAsTargetForMeleeAttacks;

    public override CrewTaskType Type => CrewTaskType.MoveToEnemy;
    public override bool CanBeExecutedInBoarding => true;
    public override bool CanBeExecutedWithEnemyAmongNeighbours => true;
    public override bool CanBeExecutedInFire => true;
    public override bool ShouldBeRemoved() => false;

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        var (node, graph) = (crew.CrewNode, crew.BattleLogic!.graph);
        // Alone in his node with an enemy next to it, he has no need to walk. In a shared node
        // such a neighbour does not hold him back.
        if (!graph.MayReachEnemies(node) || node.CurrentNode.CrewCountInNode == 1 && graph.HasEnemyCrewInNeighbourNodes(node)) return false;
        // The path may end at an occupied node, because the enemy himself stands there.
        foreach (var other in graph.crewNodes)
            if (other.isPlayer != node.isPlayer && CrewFilter(other) && graph.NodeReachable(node.CurrentNode, other.CurrentNode, true, node.isPlayer))
                return true;
        return false;
    }

    public override AbstractCrewTask GenerateTask(Crew crew) =>
        new MoveToEnemyTask(this, crew, crew.BattleLogic!.graph.SelectNearestEnemyCrew(crew.CrewNode, CrewFilter)!);
}
