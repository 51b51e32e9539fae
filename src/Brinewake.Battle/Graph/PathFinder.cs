namespace Brinewake.Battle.Graph;

/// <summary>Best-first search. Subclasses define which steps are possible and estimate the remaining distance.</summary>
public abstract class PathFinder<T> where T : class, IPathNode<T>
{
    readonly SortedMaxList frontier = new();
    readonly List<T> touched = [];

    protected abstract float Heuristic(T from, T to);
    protected abstract bool CanWalkStraight(T from, T to);
    protected virtual bool EndAdditionalCheck() => true;

    protected bool PathExists(T from, T to)
    {
        Forget();
        Open(from, null, 0, 0);
        while (!frontier.Empty)
        {
            var current = frontier.PopMin();
            if (current == to && EndAdditionalCheck()) return true;
            var cost = current.CameCost + 1;
            foreach (var next in current.Neighbours)
                if ((next.CameCost == -1 || cost < next.CameCost) && CanWalkStraight(current, next))
                    Open(next, current, cost, Heuristic(next, to) + cost);
        }
        return false;
    }

    protected T[] FindPath(T from, T to)
    {
        if (!PathExists(from, to)) throw new InvalidOperationException($"Не нашли путь из {from} в {to}. Нужно проверить код.");
        var path = new T[to.CameCost + 1];
        for (var (i, at) = (to.CameCost, to); i >= 0; i--, at = at!.CameFrom) path[i] = at!;
        return path;
    }

    void Open(T node, T? cameFrom, int cost, float priority)
    {
        if (node.CameCost == -1) touched.Add(node);
        // The node must be removed before its priority changes, or the frontier could not find it.
        if (node.LastInsertIndex >= 0) frontier.Remove(node);
        (node.CameFrom, node.CameCost, node.Priority) = (cameFrom, cost, priority);
        frontier.Add(node);
    }

    /// <summary>Resets only the nodes touched by the last search.</summary>
    void Forget()
    {
        frontier.Clear();
        foreach (var node in touched) ResetPathNode(node);
        touched.Clear();
    }

    public static void ResetPathNode(T node) => (node.CameFrom, node.Priority, node.CameCost, node.LastInsertIndex) = (null, -1, -1, -1);

    /// <summary>
    /// Sorted by descending priority, so that the cheapest node is taken from the end. Of equal ones, the first inserted is taken first.
    /// </summary>
    sealed class SortedMaxList
    {
        readonly List<T> nodes = [];

        public bool Empty => nodes.Count == 0;
        public void Clear() => nodes.Clear();

        public void Add(T node)
        {
            var index = nodes.Count;
            while (index > 0 && nodes[index - 1].Priority <= node.Priority) index--;
            nodes.Insert(index, node);
            node.LastInsertIndex = 0;
        }

        public void Remove(T node) => nodes.RemoveAt(nodes.LastIndexOf(node));

        public T PopMin()
        {
            var node = nodes[^1];
            nodes.RemoveAt(nodes.Count - 1);
            node.LastInsertIndex = -1;
            return node;
        }
    }
}
