/*
 * Ties a piece of equipment to the graph and answers questions about its shape, distances and
 * attackers. The shape is kept as offsets from CurrentNode, so SetOffsets and InitCollisionNodes
 * have to run before the geometry means anything. Distances use offsets, while shots are tested
 * against the separate collision cells, which SetPosition looks up again after a move. When health
 * runs out, the item's own event leads through OnDestroyed to the graph, which takes the node out
 * of its lists.
 */
namespace Brinewake.Battle.Graph;

/// <summary>An item's position on the decks, the cells it covers, and who works on it or attacks it.</summary>
public abstract class AbstractItemNode
{
    sealed class Counter { public int Next; }
    static readonly PerWorld<Counter> globalId = new();
    /// <summary>Returned as the distance to an item that covers no cells.</summary>
    const float NoDistance = 1_000_000;

    public readonly int id = globalId.Value.Next++;
    public readonly bool isPlayer;
    public readonly BattleGraph graph;
    public Vector2[] offsets = [];
    /// <summary>
    /// Matches collisionOffsets index by index, with null where a cell lies outside the graph.
    /// </summary>
    public GraphNode?[] collisionNodes = [];
    /// <summary>Minimum and maximum of the collision cells on each axis.</summary>
    public Vector2 collisionBoundsX, collisionBoundsY;
    protected GraphNode? shootNode;
    protected readonly List<GraphNode> nearNodes = [];
    Vector2[] collisionOffsets = [];

    protected AbstractItemNode(AbstractEquipment item, GraphNode currentNode, BattleGraph graph)
    {
        this.graph = graph;
        // Comes from the owner's ship and is fixed for good, so a boarder keeps his side on the
        // other deck.
        isPlayer = !item.BaseSlot!.ship.IsEnemy;
        CurrentNode = currentNode;
        item.onHealthChanged += OnHealthChanged;
    }

    public abstract AbstractEquipment Item { get; }
    public GraphNode CurrentNode { get; private set; }
    public virtual List<GraphNode> NearNodes => nearNodes;
    public virtual GraphNode ShootNode => shootNode ?? CurrentNode;

    public void SetOffsets(Vector2[] baseOffsets, float scaleX, float scaleY)
    {
        var scale = new Vector2(scaleX, scaleY);
        // ConvertAll builds a new array, so the base shape passed in stays unscaled: (1, 2) with
        // scale (-1, 1) is stored as (-1, 2).
        offsets = Array.ConvertAll(baseOffsets, offset => offset * scale);
    }

    /// <summary>
    /// The parameter hides the field of the same name; this shape goes to collisionOffsets and
    /// leaves the field alone.
    /// </summary>
    public void InitCollisionNodes(Vector2[] offsets, float scaleX, float scaleY)
    {
        var scale = new Vector2(scaleX, scaleY);
        collisionOffsets = Array.ConvertAll(offsets, offset => offset * scale);
        collisionNodes = new GraphNode?[offsets.Length];
        FindCollisionNodes();
    }

    void FindCollisionNodes()
    {
        var at = CurrentNode.coords;
        // The bounds start at the item's own node, so they are valid even without cells, and cells
        // outside the graph still widen them. From (4, 2), offsets (0, 0) and (1, 0) give X bounds
        // (4, 5) and Y bounds (2, 2).
        var (low, high) = (at, at);
        for (var i = 0; i < collisionOffsets.Length; i++)
        {
            var cell = at + collisionOffsets[i];
            collisionNodes[i] = graph.GetNode(cell);
            (low, high) = (Vector2.Min(low, cell), Vector2.Max(high, cell));
        }
        (collisionBoundsX, collisionBoundsY) = (new(low.X, high.X), new(low.Y, high.Y));
    }

    public void SetPosition(GraphNode node)
    {
        // Collision cells are stored as nodes and would stay at the old place without a new
        // lookup. The offsets need none, since they are added to CurrentNode on each use.
        CurrentNode = node;
        FindCollisionNodes();
    }

    public bool NodeInShape(GraphNode node)
    {
        foreach (var offset in offsets)
            if (BattleGraph.SamePlace(node.coords, CurrentNode.coords + offset)) return true;
        return false;
    }

    void OnHealthChanged(DamageInfo damageInfo)
    {
        if (Item.CurrentHp <= 0) OnDestroyed();
    }

    public virtual void OnDestroyed() => graph.OnItemDestroyed(this);

    public float ManhattanDistance(AbstractItemNode other)
    {
        // The nearest pair of cells decides. Own cells at (0, 0) and (1, 0) against one at (3, 2)
        // give 5 and 4, so the result is 4; ChebyshevDistance gives 3 and 2 for the same cells, so
        // 2.
        var best = NoDistance;
        foreach (var own in offsets)
            foreach (var cell in other.offsets)
            {
                var way = Vector2.Abs(CurrentNode.coords + own - other.CurrentNode.coords - cell);
                best = MathF.Min(best, way.X + way.Y);
            }
        return best;
    }

    public float ChebyshevDistance(AbstractItemNode other)
    {
        var best = NoDistance;
        foreach (var cell in other.offsets) best = MathF.Min(best, ChebyshevDistance(other.CurrentNode.coords + cell));
        return best;
    }

    public float ChebyshevDistance(GraphNode node) => ChebyshevDistance(node.coords);

    float ChebyshevDistance(Vector2 point)
    {
        var best = NoDistance;
        foreach (var own in offsets)
        {
            var way = Vector2.Abs(CurrentNode.coords + own - point);
            best = MathF.Min(best, MathF.Max(way.X, way.Y));
        }
        return best;
    }

    public Vector2 FindCenter()
    {
        // This is the middle of the bounding box, not the average of the cells: offsets (0, 0),
        // (1, 0) and (0, 3) give (0.5, 1.5).
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var offset in offsets) (low, high) = (Vector2.Min(low, offset), Vector2.Max(high, offset));
        return offsets.Length == 0 ? CurrentNode.coords : CurrentNode.coords + (low + high) / 2;
    }

    public void AddNearNode(GraphNode node) => nearNodes.Add(node);

    public void SetShootNode(GraphNode? node) =>
        shootNode = node ?? throw new InvalidOperationException($"Не нашли узел для стрельбы для {Item.TemplateId}.");

    public int GetCrewAttackers(string attackerTemplateId)
    {
        // With the setting on, only attackers of the given template count; with it off, the
        // argument has no effect.
        var separate = GameParameters.separateCrewAttackersPerTemplate;
        var count = 0;
        foreach (var node in graph.crewNodes)
            if ((!separate || node.crew.TemplateId == attackerTemplateId) && node.crew.GetAttackTarget() == this) count++;
        return count;
    }

    public int GetCannonAttackers()
    {
        var count = 0;
        // A weapon that matches both conditions still counts once.
        foreach (var node in graph.weaponNodes)
            if (node.weapon.GetAimTarget() == this || node.weapon.AmongAttackTargets(Item)) count++;
        return count;
    }

    public bool IntersectedBySegment(Vector3 lineBegin, Vector3 lineEnd, float minX, float maxX)
    {
        if (collisionBoundsX.X > maxX || collisionBoundsX.X < minX) return false;
        var side = graph.CellSide;
        // CachedPosition is refreshed by CacheAllNodePosition at the start of each HandleBattle
        // step, so the test uses the positions of that moment.
        foreach (var node in collisionNodes)
            if (node != null && node.coords.X >= minX && node.coords.X <= maxX
                && graph.SegmentIntersectSquare(lineBegin, lineEnd, node.CachedPosition, side))
                return true;
        return false;
    }
}
