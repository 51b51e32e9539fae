namespace Brinewake.Battle.Graph;

/// <summary>
/// Connected areas of the deck for each side. They are recalculated after every change and answer nearly all questions about reachability without a
/// path search.
/// </summary>
sealed class Areas(BattleGraph graph)
{
    readonly int[][] areas = [[], []];
    readonly int[] versions = [-1, -1];
    readonly List<GraphNode> open = [];

    /// <summary>Null if only a path search can tell.</summary>
    public bool? Connect(GraphNode from, GraphNode to, bool toCanBeOccupied, bool forPlayer)
    {
        if (from == to) return !toCanBeOccupied;
        if (!toCanBeOccupied && !to.Free) return false;
        var area = AreasOf(forPlayer);
        return toCanBeOccupied ? ConnectOccupied(from, to, area, forPlayer) : Touches(from, area[to.Index], area);
    }

    /// <summary>
    /// An occupied target is approached from a free neighbour. If the side can walk through the target, the path to that neighbour might lead through
    /// it, and only a search can tell.
    /// </summary>
    bool? ConnectOccupied(GraphNode from, GraphNode to, int[] area, bool forPlayer)
    {
        var reached = false;
        foreach (var entry in to.Neighbours)
        {
            if (!entry.Free || !GraphNode.OnSameShip(entry, to)) continue;
            if (entry == from || from.IsNeighbours(entry) && Linked(from, entry)) return true;
            reached |= Touches(from, area[entry.Index], area);
        }
        return reached && to.PassableFor(forPlayer) ? null : reached;
    }

    bool Touches(GraphNode from, int wanted, int[] area)
    {
        foreach (var next in from.Neighbours)
            if (area[next.Index] == wanted && Linked(from, next)) return true;
        return false;
    }

    bool Linked(GraphNode from, GraphNode to) => graph.boardingStarted || GraphNode.OnSameShip(from, to);

    int[] AreasOf(bool forPlayer)
    {
        var side = forPlayer ? 1 : 0;
        if (versions[side] == graph.Version) return areas[side];
        versions[side] = graph.Version;
        if (areas[side].Length != graph.nodes.Count) areas[side] = new int[graph.nodes.Count];
        Count(areas[side], forPlayer);
        return areas[side];
    }

    /// <summary>Areas are numbered from 1; impassable nodes keep 0.</summary>
    void Count(int[] area, bool forPlayer)
    {
        Array.Clear(area);
        var last = 0;
        foreach (var node in graph.nodes)
        {
            if (area[node.Index] != 0 || !node.PassableFor(forPlayer)) continue;
            Fill(node, area, ++last, forPlayer);
        }
    }

    void Fill(GraphNode start, int[] area, int number, bool forPlayer)
    {
        area[start.Index] = number;
        open.Add(start);
        while (open.Count > 0)
        {
            var node = open[^1];
            open.RemoveAt(open.Count - 1);
            foreach (var next in node.Neighbours)
            {
                if (area[next.Index] != 0 || !next.PassableFor(forPlayer) || !Linked(node, next)) continue;
                area[next.Index] = number;
                open.Add(next);
            }
        }
    }
}
