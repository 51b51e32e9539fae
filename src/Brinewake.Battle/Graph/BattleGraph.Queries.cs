/*
 * Answers questions about the graph by scanning its nodes, items and crew: what is at a place,
 * where a sailor can go and which enemies are near him. A null filter lets everything through.
 * Searches for a destination go through CanStayAt, which joins the fire test with NodeReachable.
 * Several enemy searches first ask MayMeetEnemies or MayReachEnemies, which rest on HasBoarders,
 * an answer kept until Version changes. Where a search keeps a single best candidate, cheap
 * comparisons come before the path search, and ties stay with the earlier entry.
 */
namespace Brinewake.Battle.Graph;

public sealed partial class BattleGraph
{
    static Dice Engine => World.Current.Random.Engine;

    // ---- positions

    public AbstractItemNode? GetItemNode(GraphNode node)
    {
        // Compares the item's own node, so a wide item is not found at its other cells;
        // GetItemInNodeAccurate covers those. Sailors are in itemNodes too, so a node where one
        // stands counts as taken.
        foreach (var item in itemNodes) if (item.CurrentNode == node) return item;
        return null;
    }

    public AbstractItemNode? GetItemInNodeAccurate(GraphNode? node, Func<AbstractItemNode, bool>? filter = null) =>
        node == null ? null : GetItemInNodeAccurate(node.coords, filter);

    /// <summary>
    /// Tests all cells an item covers, by exact coordinates. The first match in list order wins, so
    /// where two items share a cell the filter has to tell them apart.
    /// </summary>
    public AbstractItemNode? GetItemInNodeAccurate(Vector2 coords, Func<AbstractItemNode, bool>? filter = null)
    {
        foreach (var item in itemNodes)
            foreach (var offset in item.offsets)
                if (item.CurrentNode.coords + offset == coords && (filter == null || filter(item))) return item;
        return null;
    }

    public WeaponSpecialNode? GetWeaponSpecialNode(GraphNode node)
    {
        foreach (var place in weaponSpecialNodes) if (SamePlace(place.nodeCoords, node.coords)) return place;
        return null;
    }

    public bool IsDirectArmorTaskNode(GraphNode node)
    {
        foreach (var armor in armorNodes) if (armor.taskNode.node == node) return true;
        return false;
    }

    /// <summary>Before boarding, only fires on the same deck count.</summary>
    public bool NodeInFire(GraphNode node)
    {
        foreach (var fire in fireNodes)
            if (fire.InsideRadius(node) && (boardingStarted || GraphNode.OnSameShip(fire.node, node))) return true;
        return false;
    }

    public bool NodeInHole(GraphNode node)
    {
        foreach (var hole in shipHoleNodes) if (hole.Contains(node)) return true;
        return false;
    }

    public List<AbstractItemNode> GetItemNodes(Func<AbstractItemNode, bool>? filter = null) =>
        itemNodes.FindAll(item => filter == null || filter(item));

    public List<AbstractItemNode> GetFilteredItems(bool isPlayer, Func<AbstractItemNode, bool>? filter = null)
    {
        var found = new List<AbstractItemNode>();
        foreach (var item in itemNodes) if (item.isPlayer == isPlayer && (filter == null || filter(item))) found.Add(item);
        return found;
    }

    public bool CheckFilteredItems(bool isPlayer, Func<AbstractItemNode, bool>? filter = null)
    {
        foreach (var item in itemNodes) if (item.isPlayer == isPlayer && (filter == null || filter(item))) return true;
        return false;
    }

    public AbstractItemNode? GetRandomItemNode(bool isPlayer, Func<AbstractItemNode, bool>? filter = null)
    {
        var found = GetFilteredItems(isPlayer, filter);
        // An empty list returns here, so Pick is not asked to choose from nothing.
        return found.Count == 0 ? null : Engine.Pick(found);
    }

    public GraphNode? GetRandomNode(bool onPlayerShip) => Utils.Random(nodes.FindAll(node => !node.isSink && node.OnPlayerShip == onPlayerShip));

    /// <summary>
    /// Looks from the far end back to searchEnd and skips gaps. With a depth of 3 and nodes at 1
    /// and 2 steps, the one at 2 is returned; at depth 0 searchEnd's own coordinates are tried.
    /// </summary>
    public GraphNode? GetNodeByOffset(GraphNode searchEnd, Vector2 direction, int searchDepth)
    {
        for (var depth = searchDepth; depth >= 0; depth--)
            if (GetNode(searchEnd.coords + direction * Step * depth) is { } node) return node;
        return null;
    }

    public AbstractItemNode? GetNearestItemNode(GraphNode node, Func<AbstractItemNode, bool>? filter = null)
    {
        var nearest = new List<AbstractItemNode>();
        var best = float.MaxValue;
        foreach (var item in itemNodes)
        {
            if (item.CurrentNode == node || filter != null && !filter(item)) continue;
            var distance = item.ChebyshevDistance(node);
            // Ties are collected and one is drawn at random. With distances 2, 1, 1, 3 the first
            // entry is cleared by the second, the third joins it and the last is skipped.
            if (distance > best) continue;
            if (distance < best) nearest.Clear();
            best = distance;
            nearest.Add(item);
        }
        return Utils.Random(nearest);
    }

    /// <summary>
    /// Starts one step away, so the cell at searchStart is not tested. If nothing is found,
    /// targetCoords holds the last cell tested, or the default when searchDepth is below 1.
    /// </summary>
    public bool TryFindItemInDirection(Vector2 searchStart, Vector2 direction, int searchDepth, Func<AbstractItemNode, bool>? filter,
        out AbstractItemNode? target, out Vector2 targetCoords)
    {
        (target, targetCoords) = (null, default);
        for (var i = 1; i <= searchDepth && target == null; i++)
        {
            targetCoords = searchStart + direction * Step * i;
            target = GetItemInNodeAccurate(targetCoords, filter);
        }
        return target != null;
    }

    /// <summary>
    /// The radius is counted in steps. Sinks and the centre itself can be drawn too.
    /// </summary>
    public GraphNode? GetRandomNodeInRadius(GraphNode center, float radius) =>
        Utils.Random(nodes.FindAll(node => node.ChebyshevDistance(center) <= radius * Step));

    /// <summary>
    /// Measures from the item's own node, whereas GetNearestItemNode asks the item itself for the
    /// distance.
    /// </summary>
    public AbstractItemNode? GetRandomItemNodeInRadius(GraphNode center, float radius) =>
        Utils.Random(itemNodes.FindAll(item => item.CurrentNode.ChebyshevDistance(center) <= radius * Step));

    // ---- destinations

    /// <summary>Whether somebody can go there and work or wait. In flames he could do neither.</summary>
    public bool CanStayAt(GraphNode place, GraphNode from, bool forPlayer) => !NodeInFire(place) && NodeReachable(from, place, false, forPlayer);

    /// <summary>The warmest reachable node from which the item can be worked on.</summary>
    public GraphNode? SelectNodeNearItem(AbstractItemNode itemNode, GraphNode fromNode, bool forPlayer)
    {
        GraphNode? best = null;
        // Temperature is compared first, so the path search runs just for nodes that would beat
        // the best so far. Equal warmth keeps the earlier node.
        foreach (var node in itemNode.NearNodes)
            if ((best == null || node.temperature > best.temperature) && CanStayAt(node, fromNode, forPlayer)) best = node;
        return best;
    }

    public bool HasFreeNodeNearItem(AbstractItemNode itemNode, GraphNode fromNode, bool forPlayer)
    {
        // Sailors of both sides occupy a node, including the one who asks if he already stands
        // there.
        foreach (var node in itemNode.NearNodes)
            if (node.PlayerStandingCrewCount + node.EnemyStandingCrewCount == 0 && CanStayAt(node, fromNode, forPlayer)) return true;
        return false;
    }

    public GraphNode? GetNearestEmptyNode(CrewNode crewNode)
    {
        var from = crewNode.CurrentNode;
        GraphNode? best = null;
        var distance = float.MaxValue;
        foreach (var node in nodes)
        {
            // Leaves out the present node, so staying put is not an answer, and drops nodes no
            // nearer than the best before CanStayAt searches for a path.
            if (node.isSink || node == from || node.ChebyshevDistance(from) is var way && way >= distance) continue;
            if (!CanStayAt(node, from, crewNode.isPlayer)) continue;
            (best, distance) = (node, way);
        }
        return best;
    }

    /// <summary>The node nearest to the captain's line, among those where somebody stands. Null if the deck has no crew.</summary>
    public GraphNode? GetNodeForCaptainSpawn(bool isPlayer)
    {
        var line = isPlayer ? playerCaptainSpawnPoint : enemyCaptainSpawnPoint;
        GraphNode? best = null;
        foreach (var node in nodes)
            if (node.OnPlayerShip == isPlayer && !node.isSink && !node.Free && (best == null || IsNearerToLine(node, best, line))) best = node;
        return best;
    }

    static bool IsNearerToLine(GraphNode node, GraphNode best, Vector2 line)
    {
        // Prefers the deepest node that does not pass the line. With line.X = 3 and a best node at
        // 4, a node at 2 replaces it, then one at 3 replaces that, while one at 3.5 is refused. At
        // equal depth the nearer Y wins.
        var (x, current) = (MathF.Abs(node.coords.X), MathF.Abs(best.coords.X));
        if (x == current) return MathF.Abs(line.Y - node.coords.Y) < MathF.Abs(line.Y - best.coords.Y);
        return current > line.X ? x < current : current < x && x <= line.X;
    }

    // ---- nearby crew

    public CrewNode? SelectNearestEnemyCrew(CrewNode crew, Func<CrewNode, bool>? filter = null)
    {
        if (!MayReachEnemies(crew)) return null;
        CrewNode? best = null;
        var distance = float.MaxValue;
        foreach (var other in crewNodes)
        {
            if (other.isPlayer == crew.isPlayer) continue;
            var way = other.CurrentNode.ManhattanDistance(crew.CurrentNode);
            // The filter and the distance are checked before NodeReachable, which is asked just
            // about enemies nearer than the best so far.
            if (way >= distance || filter != null && !filter(other)) continue;
            if (!NodeReachable(crew.CurrentNode, other.CurrentNode, true, crew.isPlayer)) continue;
            (best, distance) = (other, way);
        }
        return best;
    }

    /// <summary>If checkReachability is set, only the first enemy in range is checked.</summary>
    public bool HasEnemyCrewInRange(CrewNode crew, float radiusMin, float radiusMax, bool checkReachability, Func<CrewNode, bool>? filter = null)
    {
        // The shortcut holds just for the reachability check. Without it, enemies on the other
        // ship count by distance alone, even before boarding.
        if (checkReachability && !MayReachEnemies(crew)) return false;
        foreach (var other in crewNodes)
        {
            if (other.isPlayer == crew.isPlayer) continue;
            var distance = other.CurrentNode.ChebyshevDistance(crew.CurrentNode);
            // The lower limit is exclusive and the upper one inclusive: with 1 and 2, an enemy at
            // distance 1 is passed over and one at 2 counts. The limits are in graph coordinates,
            // not multiplied by Step.
            if (distance <= radiusMin || distance > radiusMax || filter != null && !filter(other)) continue;
            return !checkReachability || NodeReachable(crew.CurrentNode, other.CurrentNode, true, crew.isPlayer);
        }
        return false;
    }

    public CrewNode? GetEnemyCrewNodeFromNeighbour(CrewNode crewNode) => GetEnemyCrewNodeFromNeighbour(crewNode.CurrentNode, crewNode.isPlayer);

    public CrewNode? GetEnemyCrewNodeFromNeighbour(GraphNode node, bool isPlayer)
    {
        // On his own deck, with nobody across and no boarding, a sailor has no enemy beside him.
        // For a node on the other ship the search still runs.
        if (!boardingStarted && !HasBoarders && node.OnPlayerShip == isPlayer) return null;
        foreach (var other in crewNodes)
            if (other.isPlayer != isPlayer && node.IsNear(other.CurrentNode) && (boardingStarted || GraphNode.OnSameShip(node, other.CurrentNode))
                && node.IsNeighbours(other.CurrentNode))
                return other;
        return null;
    }

    public bool HasEnemyCrewInNeighbourNodes(CrewNode crewNode)
    {
        if (!MayMeetEnemies(crewNode)) return false;
        var node = crewNode.CurrentNode;
        // Both sailors must be on the same ship even after boarding has started, unlike in
        // GetEnemyCrewNodeFromNeighbour, which then also accepts neighbours across the gap.
        foreach (var other in crewNodes)
            if (other.isPlayer != crewNode.isPlayer && other.CurrentNode.IsNear(node) && GraphNode.OnSameShip(other.CurrentNode, node)
                && other.CurrentNode.IsNeighbours(node))
                return true;
        return false;
    }

    /// <summary>Whether anybody has already crossed to the other ship. Asked so often that the answer is kept until somebody moves.</summary>
    public bool HasBoarders
    {
        get
        {
            // The kept answer holds while Version stands still, so whatever changes IsAboardEnemy
            // or the crew list must also advance Version, or the enemy searches will rely on an
            // old answer.
            if (boardersSoughtAt == Version) return field;
            boardersSoughtAt = Version;
            return field = crewNodes.Exists(static crew => crew.IsAboardEnemy);
        }
    }
    int boardersSoughtAt = -1;

    /// <summary>As long as everybody is on his own ship, nobody needs to look for enemies beside him.</summary>
    internal bool MayMeetEnemies(CrewNode crew) => HasBoarders || crew.IsAboardEnemy;

    /// <summary>Before boarding, no way leads to the other ship.</summary>
    internal bool MayReachEnemies(CrewNode crew) => boardingStarted || MayMeetEnemies(crew);

    public bool HasReachableEnemyCrewNodeAmongNeighbours(CrewNode crew)
    {
        // A sailor who shares his node with another gets no for an answer. The loop has no test of
        // sides and leaves that to CanAttackInMelee.
        if (crew.CurrentNode.CrewCountInNode > 1 || !MayMeetEnemies(crew)) return false;
        foreach (var other in crewNodes) if (crew.CanAttackInMelee(other)) return true;
        return false;
    }

    public List<CrewNode> GetEnemiesInRange(Vector2 point, float minRange, float maxRange, bool searchPlayer, bool minInclusive)
    {
        var found = new List<CrewNode>();
        // Squares are compared to avoid a root. With a range of 1 to 2, a squared distance of 4
        // counts, and one of exactly 1 counts only with minInclusive.
        var (low, high) = (minRange * minRange, maxRange * maxRange);
        foreach (var crew in crewNodes)
        {
            if (crew.isPlayer != searchPlayer) continue;
            var distance = crew.CurrentNode.DistanceSquared(point);
            if (distance <= high && (distance > low || minInclusive && distance == low)) found.Add(crew);
        }
        return found;
    }
}
