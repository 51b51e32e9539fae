/*
 * Offers a sailor the jump to the other ship from an edge node of his own. The check stores its
 * choice in targetMoveNode and GenerateTask hands it to the task, so GenerateTask has to follow a
 * successful check of the same sailor.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class JumpToOpponentShipTaskTemplate : AbstractCrewTaskTemplate
{
    readonly List<GraphNode> nearest = [];
    /// <summary>Result of the last check: the node from which that sailor would jump.</summary>
    GraphNode? targetMoveNode;

    public override CrewTaskType Type => CrewTaskType.JumpToOpponentShip;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new JumpToOpponentShipTask(this, crew, targetMoveNode!);

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        if (crew.CrewNode.IsAboardEnemy) return false;
        // The rope he took at the start may have been the last one, so a running jump skips
        // CanLeave and keeps its node.
        if (crew.currentTask is JumpToOpponentShipTask) return true;
        if (!CanLeave(crew)) return false;
        targetMoveNode = GetNearestNodeForBoardingJump(crew);
        return targetMoveNode != null;
    }

    static bool CanLeave(Crew crew)
    {
        // With this ability TryApply alone decides, and neither ropes nor range count.
        if (crew.GetBattleAbility<AssassinsJump>() is { } jump) return jump.TryApply();
        return crew.BaseSlot!.ship.HasFreeBoardingRopes && ShipsMovementController.RangeProgress <= GameParameters.boardingRopesDistance;
    }

    GraphNode? GetNearestNodeForBoardingJump(Crew crew)
    {
        var own = crew.CrewNode.CurrentNode;
        var best = float.MaxValue;
        nearest.Clear();
        foreach (var node in crew.BattleLogic!.graph.nodes)
        {
            if (!node.OnEdgeOfShip() || node.isSink || !GraphNode.OnSameShip(node, own) || !node.Free && node != own) continue;
            var distance = node.ManhattanDistance(own);
            if (distance > best || !node.HasFreeNeighbour(shipRelated: true, onSameShip: false)) continue;
            // A shorter distance drops the earlier candidates, while equal ones stay: 3, 2, 2
            // leaves the last two for the random pick.
            if (distance < best) nearest.Clear();
            best = distance;
            nearest.Add(node);
        }
        return Utils.Random(nearest);
    }
}
