namespace Brinewake.Battle.Graph;

/// <summary>Finds paths over the decks. Sailors block each other, and the ships are separate until boarding.</summary>
public sealed class GraphNodePathFinder(BattleGraph graph) : PathFinder<GraphNode>
{
    readonly Areas areas = new(graph);
    GraphNode pathEnd = null!;
    bool ignoreCrewInTargetNode, forPlayer;

    public bool PathExists(GraphNode from, GraphNode to, bool toCanBeOccupied, bool forPlayer)
    {
        if (!graph.boardingStarted && !GraphNode.OnSameShip(from, to)) return false;
        if (areas.Connect(from, to, toCanBeOccupied, forPlayer) is { } known) return known;
        Begin(to, toCanBeOccupied, forPlayer);
        return PathExists(from, to);
    }

    public GraphNode[] FindPath(GraphNode from, GraphNode to, bool ignoreCrewInTargetNode, bool forPlayer)
    {
        Begin(to, ignoreCrewInTargetNode, forPlayer);
        if (from == to && ignoreCrewInTargetNode) return FindRepairExclusivePath(to, to);
        if (!graph.boardingStarted && !GraphNode.OnSameShip(from, to))
            throw new InvalidOperationException($"Не нашли путь из {from} в {to}. Нужно проверить код.");
        return FindPath(from, to);
    }

    /// <summary>A path to a neighbour and back, so that a sailor who repairs his own node takes up his position again.</summary>
    GraphNode[] FindRepairExclusivePath(GraphNode from, GraphNode to)
    {
        foreach (var next in from.Neighbours)
            if (CanWalkStraight(from, next)) return [from, next, from];
        throw new InvalidOperationException($"Не нашли пути из {from} в {to}");
    }

    void Begin(GraphNode to, bool ignoreCrew, bool player) => (pathEnd, ignoreCrewInTargetNode, forPlayer) = (to, ignoreCrew, player);

    /// <summary>Overestimates the distance, since diagonal steps also cost only one; the path found is not always the shortest.</summary>
    protected override float Heuristic(GraphNode from, GraphNode to) => 2 * from.ManhattanDistance(to);

    protected override bool CanWalkStraight(GraphNode from, GraphNode to)
    {
        if (to == pathEnd)
            return ignoreCrewInTargetNode ? GraphNode.OnSameShip(from, to) && from.Free : to.Free;
        return to.PassableFor(forPlayer) && (graph.boardingStarted || GraphNode.OnSameShip(from, to));
    }

    protected override bool EndAdditionalCheck() => !ignoreCrewInTargetNode || pathEnd.CameFrom != null;
}
