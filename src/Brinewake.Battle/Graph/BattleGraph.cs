using System.Collections.Immutable;

namespace Brinewake.Battle.Graph;

/// <summary>
/// The graph of nodes over both decks, and everything that stands on it. The player's deck is at negative x; neighbouring nodes are 0.5 apart. Ties
/// are always decided by the order of creation.
/// </summary>
public sealed partial class BattleGraph
{
    const float SamePlaceDistance = 1e-10f;
    public const float Step = 0.5f;

    public readonly List<GraphNode> nodes = [];
    readonly Dictionary<Vector2, GraphNode> nodesCache = [];
    public readonly List<AbstractItemNode> itemNodes = [];
    public readonly List<WeaponNode> weaponNodes = [];
    public readonly List<DirectArmorNode> armorNodes = [];
    public readonly List<CrewNode> crewNodes = [];
    public readonly List<WeaponSpecialNode> weaponSpecialNodes = [];
    public readonly List<ShipHoleNode> shipHoleNodes = [];
    public readonly List<FireNode> fireNodes = [];
    public readonly List<DirectArmorNode> destroyedArmorNodes = [];
    /// <summary>Length of one straight step in world units.</summary>
    public float worldEdgeLength = 1.55f;
    public event Action<AbstractItemNode>? onItemDestroyed, onItemMoved;
    readonly Vector2[] cornersBuffer = new Vector2[4];
    readonly GraphNodePathFinder nodePathFinder;
    /// <summary>Distance from the other ship, and position along the deck.</summary>
    Vector2 playerCaptainSpawnPoint, enemyCaptainSpawnPoint;

    static readonly ImmutableArray<Vector2> nodeNeighboursOffsets =
        [new(1, 1), new(0, 1), new(-1, 1), new(1, 0), new(-1, 0), new(1, -1), new(0, -1), new(-1, -1)];
    internal static readonly ImmutableArray<Vector2> slotBorderOffsets =
        [new(-1, 0), new(-1, 1), new(-1, -1), new(0, 1), new(0, -1), new(1, 0), new(1, 1), new(1, -1)];

    /// <summary>An empty graph, to which nodes can be added.</summary>
    public BattleGraph() => nodePathFinder = new(this);

    /// <summary>Set when boarding starts; from then on paths lead across both decks.</summary>
    public bool boardingStarted
    {
        get;
        set { field = value; Changed(); }
    }

    /// <summary>Counts changes that may open or close a path.</summary>
    internal int Version { get; private set; }
    internal void Changed() => Version++;

    internal static bool SamePlace(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SamePlaceDistance;

    public GraphNode? GetNode(Vector2 coords) => nodesCache.GetValueOrDefault(coords);

    public static Vector2 SlotToNodeCoords(Vector2Int slotCoords, int columnsCount, bool isPlayer)
    {
        var x = slotCoords.x + 0.75f;
        return new(isPlayer ? -x : x, slotCoords.y - columnsCount / 2);
    }

    /// <summary>Item offsets are defined once for both decks, with x pointing towards the other ship.</summary>
    public static Vector3 GetNodeOffsetSacle(bool isPlayer) => new(isPlayer ? 1 : -1, 1, 1);

    public bool NodeReachable(GraphNode from, GraphNode to, bool toCanBeOccupied, bool forPlayer) =>
        nodePathFinder.PathExists(from, to, toCanBeOccupied, forPlayer);

    public GraphNode[] FindPath(GraphNode from, GraphNode to, bool ignoreCrewInTargetNode, bool forPlayer) =>
        nodePathFinder.FindPath(from, to, ignoreCrewInTargetNode, forPlayer);

    /// <summary>Invalidates the cached node positions after the ships have moved.</summary>
    public void CacheAllNodePosition() => positionsVersion++;
    internal int positionsVersion;
}
