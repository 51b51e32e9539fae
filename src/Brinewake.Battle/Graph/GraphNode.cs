/*
 * Stores a deck position, its walkable links and the sailors on it. The methods that alter links
 * or crew call graph.Changed, so that earlier results about paths can be recognised as outdated.
 * The path finder keeps its search state directly on the nodes, so only one search can use them at
 * a time. World positions follow the ship through the anchor, so SetAnchor must run before
 * Position or CachedPosition is read.
 */
namespace Brinewake.Battle.Graph;

/// <summary>A place on a deck where sailors stand and walk, 0.5 away from its neighbours.</summary>
public sealed class GraphNode(BattleGraph graph, Vector2 coords, Vector3 positionOffset, bool isSink) : IPathNode<GraphNode>
{
    public readonly Vector2 coords = coords;
    public readonly Vector3 positionOffset = positionOffset;
    public bool isSink = isSink;
    public float temperature;
    readonly List<CrewNode> playerStandingCrew = [], playerMovingCrew = [], enemyStandingCrew = [], enemyMovingCrew = [];
    SceneObject anchor = null!;
    Vector3 localPosition;
    /// <summary>
    /// Matches no version, as positionsVersion starts at 0 and counts up, so the first read
    /// calculates.
    /// </summary>
    int cachedAt = -1;

    internal int Index { get; init; }
    public List<GraphNode> Neighbours { get; } = [];
    public float Priority { get; set; } = -1;
    public GraphNode? CameFrom { get; set; }
    /// <summary>
    /// -1 marks a node that the search has not reached; PathFinder relies on it.
    /// </summary>
    public int CameCost { get; set; } = -1;
    public int LastInsertIndex { get; set; } = -1;

    public void SetAnchor(SceneObject anchor)
    {
        this.anchor = anchor;
        // X and Z swap places and height is dropped: offset (1, 2, 3) becomes (3, 0, 1).
        localPosition = new(positionOffset.Z, 0, positionOffset.X);
    }

    public SceneObject Anchor => anchor;
    public Vector3 Position => Vector3.Transform(localPosition, anchor.ToWorld);
    /// <summary>Cached for one step, in which many lines of fire need it.</summary>
    public Vector3 CachedPosition
    {
        get
        {
            if (cachedAt == graph.positionsVersion) return field;
            cachedAt = graph.positionsVersion;
            return field = Position;
        }
    }

    public int PlayerStandingCrewCount => playerStandingCrew.Count;
    public int PlayerMovingCrewCount => playerMovingCrew.Count;
    public int EnemyStandingCrewCount => enemyStandingCrew.Count;
    public int EnemyMovingCrewCount => enemyMovingCrew.Count;
    public int CrewCountInNode { get; private set; }
    public bool Free => CrewCountInNode == 0;
    public bool NotPassable => isSink;
    /// <summary>
    /// Only standing sailors of the same side may be here: two of them give 2 against 2, but one
    /// standing and one moving give 2 against 1, and an opponent raises only the total.
    /// </summary>
    internal bool PassableFor(bool player) => CrewCountInNode == (player ? playerStandingCrew : enemyStandingCrew).Count;

    public bool OnPlayerShip => coords.X < 0;
    public static bool OnSameShip(GraphNode a, GraphNode b) => a.coords.X * b.coords.X > 0;
    public bool OnEdgeOfShip() => MathF.Abs(coords.X) == 0.25f;
    public bool IsNeighbours(GraphNode node) => Neighbours.Contains(node);

    public bool IsNear(GraphNode node)
    {
        var (x, y) = (MathF.Abs(coords.X - node.coords.X), MathF.Abs(coords.Y - node.coords.Y));
        // Exact comparison works because multiples of 0.25 are exact in float; the sum excludes
        // the node itself.
        return x is 0 or 0.5f && y is 0 or 0.5f && x + y > 0;
    }

    /// <summary>
    /// onSameShip matters only with shipRelated; then false asks for a neighbour on the other ship.
    /// </summary>
    public bool HasFreeNeighbour(bool shipRelated = false, bool onSameShip = false)
    {
        foreach (var next in Neighbours)
            if (next.Free && (!shipRelated || OnSameShip(this, next) == onSameShip)) return true;
        return false;
    }

    /// <summary>
    /// For nodes 1.5 and 2 apart along the axes, the measures give 2.5 straight, 6.25 squared, 3.5
    /// Manhattan and 2 Chebyshev.
    /// </summary>
    public float Distance(GraphNode node) => Distance(node.coords);
    public float Distance(Vector2 point) => Vector2.Distance(coords, point);
    public float DistanceSquared(GraphNode node) => DistanceSquared(node.coords);
    public float DistanceSquared(Vector2 point) => Vector2.DistanceSquared(coords, point);
    public float ManhattanDistance(GraphNode node) => ManhattanDistance(node.coords);
    public float ManhattanDistance(Vector2 point) => MathF.Abs(coords.X - point.X) + MathF.Abs(coords.Y - point.Y);
    public float ChebyshevDistance(GraphNode node) => ChebyshevDistance(node.coords);
    public float ChebyshevDistance(Vector2 point) => MathF.Max(MathF.Abs(coords.X - point.X), MathF.Abs(coords.Y - point.Y));

    /// <summary>
    /// Links one way only; walking in both directions needs a call on each node.
    /// </summary>
    public void AddNeighbour(GraphNode node)
    {
        Neighbours.Add(node);
        graph.Changed();
    }

    public void RemoveNeighbour(GraphNode node)
    {
        Neighbours.Remove(node);
        graph.Changed();
    }

    public void RemoveAllNeighbour()
    {
        Neighbours.Clear();
        graph.Changed();
    }

    public void ResetForPathFinding() => PathFinder<GraphNode>.ResetPathNode(this);

    public void AddStandingCrew(CrewNode crewNode) => Add(crewNode.isPlayer ? playerStandingCrew : enemyStandingCrew, crewNode);
    public void AddMovingCrew(CrewNode crewNode) => Add(crewNode.isPlayer ? playerMovingCrew : enemyMovingCrew, crewNode);

    void Add(List<CrewNode> list, CrewNode crewNode)
    {
        list.Add(crewNode);
        CrewCountInNode++;
        graph.Changed();
    }

    public void RemoveCrew(CrewNode crewNode)
    {
        var (standing, moving) = crewNode.isPlayer ? (playerStandingCrew, playerMovingCrew) : (enemyStandingCrew, enemyMovingCrew);
        // A sailor may be in both lists and then was counted twice, so both removals are
        // subtracted.
        var left = (standing.Remove(crewNode) ? 1 : 0) + (moving.Remove(crewNode) ? 1 : 0);
        if (left == 0) return;
        CrewCountInNode -= left;
        graph.Changed();
    }

    /// <summary>
    /// Path errors print this; the invariant culture keeps the decimal point distinct from the
    /// separating comma.
    /// </summary>
    public override string ToString() => FormattableString.Invariant($"{{ x: {coords.X}, y: {coords.Y}, on_player_ship: {OnPlayerShip} }}");
}
