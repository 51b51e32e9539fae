/*
 * Picks nodes and targets by distance and tells which places an area hit covers. Attack ranges are
 * tested on squared distances from a point, and TargetInAttackRange serves both the plain search
 * and the one along a sight line, where Screens then removes hidden targets. The zones depend on
 * the layout with the player at negative X and the enemy at positive X, so their direction flips
 * with the ship. These methods read the graph's lists and do not change them.
 */
namespace Brinewake.Battle.Graph;

/// <summary>Distances, zones and lines of sight over the decks.</summary>
public sealed partial class BattleGraph
{
    /// <summary>
    /// Puts the warmest first: for 0.2 on the left and 0.8 on the right the result is positive, so
    /// the right one moves ahead.
    /// </summary>
    public static int TemperatureSort(GraphNode left, GraphNode right) => right.temperature.CompareTo(left.temperature);
    /// <summary>
    /// One step towards the other ship.
    /// </summary>
    public static Vector2 GetForward(bool forPlayer) => new(forPlayer ? Step : -Step, 0);

    // ---- nodes

    public List<GraphNode> GetNearNodes(GraphNode node) => node.isSink ? nodes.FindAll(node.IsNear) : node.Neighbours;

    public GraphNode? GetNearestFrontLinePoint(GraphNode source, bool onSameShip) =>
        nodes.Where(node => node.OnEdgeOfShip() && GraphNode.OnSameShip(node, source) == onSameShip).MinBy(node => node.DistanceSquared(source));

    public GraphNode? SelectNodeOnShip(GraphNode fromNode, float maxDistance) => Utils.Random(nodes.FindAll(node =>
        node.Neighbours.Count > 0 && GraphNode.OnSameShip(node, fromNode) && node.DistanceSquared(fromNode) <= maxDistance * Step
        && GetItemNode(node) == null));

    /// <summary>
    /// The search leaves out fromNode, so a sailor already beside the node gets his own place back
    /// only if no other neighbour can be reached.
    /// </summary>
    public GraphNode? SelectNearestNeighbourNode(GraphNode node, GraphNode fromNode, bool forPlayer, bool onlySameShip) =>
        node.Neighbours.Where(next => next != fromNode && (!onlySameShip || GraphNode.OnSameShip(next, fromNode))
            && NodeReachable(fromNode, next, false, forPlayer))
            .MinBy(next => next.ManhattanDistance(fromNode)) ?? (node.IsNeighbours(fromNode) ? fromNode : null);

    // ---- targets

    /// <summary>The targets that are most directly opposite the gun.</summary>
    public List<AbstractItemNode> GetOppositeTargets(WeaponNode weaponNode, Func<AbstractItemNode, bool>? filter = null)
    {
        float Aside(AbstractItemNode target) => MathF.Abs(target.CurrentNode.coords.Y - weaponNode.ShootNode.coords.Y);
        var targets = GetFilteredItems(!weaponNode.isPlayer, node => !node.Item.IsDestroyed && (filter == null || filter(node)));
        // Min would throw on an empty list. With the shoot node at Y = 2 and targets at Y 1, 3 and
        // 5, the least gap is 1 and the first two are returned.
        var least = targets.Count == 0 ? 0 : targets.Min(Aside);
        return targets.FindAll(target => Aside(target) == least);
    }

    public GraphNode? GetOppositeTarget(WeaponNode weaponNode, Func<AbstractItemNode, bool>? filter = null) =>
        Utils.Random(GetOppositeTargets(weaponNode, filter))?.CurrentNode;

    /// <summary>
    /// The lower limit is exclusive, so with a minRange of 0 somebody exactly at the point is not
    /// in range.
    /// </summary>
    public static bool TargetInAttackRange(CrewNode crewNode, Vector2 point, float minRange, float maxRange) =>
        crewNode.CurrentNode.DistanceSquared(point) is var distance && distance > minRange * minRange && distance <= maxRange * maxRange;

    public bool HasEnemyInRange(Vector2 point, float minRange, float maxRange, bool searchPlayer) =>
        crewNodes.Exists(crew => crew.isPlayer == searchPlayer && TargetInAttackRange(crew, point, minRange, maxRange));

    public CrewNode? GetRandomEnemyInRange(Vector2 point, float minRange, float maxRange, bool searchPlayer, bool minInclusive) =>
        Utils.Random(GetEnemiesInRange(point, minRange, maxRange, searchPlayer, minInclusive));

    /// <summary>A sailor standing in between hides those behind him.</summary>
    public List<CrewNode> GetEnemyInSightLine(Vector2 point, float minRange, float maxRange, bool searchPlayer) => crewNodes.FindAll(target =>
        target.isPlayer == searchPlayer && TargetInAttackRange(target, point, minRange, maxRange)
        && !crewNodes.Exists(other => other != target && Screens(other, point, target)));

    public CrewNode? GetRandomEnemyInSightLine(Vector2 point, float minRange, float maxRange, bool searchPlayer) =>
        Utils.Random(GetEnemyInSightLine(point, minRange, maxRange, searchPlayer));

    static bool Screens(CrewNode other, Vector2 point, CrewNode target)
    {
        var (way, place) = (target.CurrentNode.coords - point, other.CurrentNode.coords - point);
        if (other.crew.IsDestroyed || place.LengthSquared() < SamePlaceDistance) return false;
        // The share of the way at which the sailor stands. From (0, 0) to a target at (4, 0), one
        // at (2, 0.3) has 8 / 16 = 0.5 and lies 0.3 aside, so he hides the target if his
        // NodeRadius is above 0.3. The way is not zero, because the target has already passed
        // TargetInAttackRange.
        var along = Vector2.Dot(place, way) / way.LengthSquared();
        return along is > 0 and < 1 && (place - way * along).LengthSquared() < other.crew.Data.NodeRadius * other.crew.Data.NodeRadius;
    }

    // ---- zones

    public List<AbstractItemNode> GetItemsInAOEZone(Vector2 center, Shape shape, Vector2 fromPoint)
    {
        var side = fromPoint.X < center.X ? Step : -Step;
        // Looks up cell by cell, so an item that covers two cells of the zone is listed twice.
        return [.. ShapeHelper.ToZoneOffsets(shape).Select(offset => GetItemInNodeAccurate(center + new Vector2(side * offset.X, Step * offset.Y)))
            .OfType<AbstractItemNode>()];
    }

    public bool NodeInAOEZone(Vector2 aoeCenter, Shape aoeShape, Vector2 checkNodeIndex, bool friendlyFire)
    {
        if (aoeCenter.X * checkNodeIndex.X < 0) return false;
        var (x, y) = (MathF.Abs(checkNodeIndex.X - aoeCenter.X), MathF.Abs(checkNodeIndex.Y - aoeCenter.Y));
        // Square takes (1, 0) and (0.5, 0.5) but not (1, 0.5). Square3 reaches 1.5 along the axes
        // and takes (1, 1) beside them. The arms of HShape point towards the other ship, or away
        // from it with friendlyFire.
        return aoeShape switch
        {
            Shape.Square => x + y <= 1,
            Shape.Square3 => x + y <= (x == 0 || y == 0 ? 1.5f : 2),
            Shape.HShape => InHShape(aoeCenter.X, checkNodeIndex, x, y, aoeCenter.X > 0 == friendlyFire),
            _ => throw new InvalidOperationException($"Неподдерживаемая aoe форма {aoeShape}"),
        };
    }

    /// <summary>Two arms beside the centre. They end at the first item in their way.</summary>
    bool InHShape(float centre, Vector2 place, float x, float y, bool towardsPlus)
    {
        if (x > 1.5f || y is 0 or > 1.5f) return false;
        // The arm gets shorter away from the centre row: 1.5 at y = 0.5, 1 at y = 1 and 0 at y =
        // 1.5.
        var reach = centre + (towardsPlus ? 1 : -1) * (1.5f - MathF.Max(0, y - 0.5f) * (y > 1 ? 1.5f : 1));
        if (towardsPlus ? place.X > reach : place.X < reach) return false;
        // The arm is followed from its far end inwards. With reach at 0.5 and an item cell at 1,
        // the places at 0.5 and 1 are hit and the one at 1.5 is covered.
        return !itemNodes.Exists(item => Array.Exists(item.offsets, offset =>
            item.CurrentNode.coords + offset is var cell && cell.Y == place.Y
            && (towardsPlus ? cell.X > place.X && cell.X <= reach : cell.X < place.X && cell.X >= reach)));
    }
}
