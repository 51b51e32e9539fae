/*
 * Decides what a shot or a line of sight runs into. LineOf turns shooter and target into a
 * ShootLine, CanBlock picks the items that count, and CellOnLine tests their cells, first by graph
 * column, then by world geometry. NearestOnLine and IsBlocked run this chain over itemNodes, one
 * for the closest hit, the other for a yes or no. The geometry is horizontal, with Vector2.Y
 * holding world Z. Both square tests overwrite the shared cornersBuffer, so calls on one graph
 * must not overlap.
 */
namespace Brinewake.Battle.Graph;

/// <summary>Lines of fire. They are calculated in world space, because the decks move.</summary>
public sealed partial class BattleGraph
{
    internal float CellSide => worldEdgeLength * GameParameters.itemSquareSize;

    readonly record struct ShootLine(Vector3 From, Vector3 To, float ShooterX, float TargetX, float Side)
    {
        /// <summary>
        /// The bounds are exclusive: with a shooter at -1.25 and a target at 0.75, a cell at -0.25
        /// counts, but one in either end column does not.
        /// </summary>
        public bool Between(float x) => x > MathF.Min(ShooterX, TargetX) && x < MathF.Max(ShooterX, TargetX);
        public bool Outside(float x) => x < MathF.Min(ShooterX, TargetX) || x > MathF.Max(ShooterX, TargetX);
    }

    ShootLine LineOf(AbstractItemNode shooter, AbstractItemNode target) => new(shooter.ShootNode.Position, target.CurrentNode.Position,
        shooter.ShootNode.coords.X, target.CurrentNode.coords.X, CellSide);

    /// <summary>The shooter's own shields never block him; his other items do only if the game parameter says so.</summary>
    static bool CanBlock(AbstractItemNode item, AbstractItemNode shooter, AbstractItemNode target) =>
        item != shooter && item != target && (item.isPlayer != shooter.isPlayer || item is not DirectArmorNode && GameParameters.ownItemsBlockShoot);

    /// <summary>
    /// Reports the first matching cell in the order of collisionNodes, not the closest one; if none
    /// matches, point is zero.
    /// </summary>
    bool CellOnLine(AbstractItemNode item, in ShootLine line, bool beyond, out Vector3 point)
    {
        foreach (var node in item.collisionNodes)
        {
            if (node == null || !(beyond ? line.Outside(node.coords.X) : line.Between(node.coords.X))) continue;
            var position = node.Position;
            // This test takes the line as infinite; the column check above confines the hit to the
            // wanted stretch.
            if (!LineIntersectSquare(line.From, line.To, position, line.Side)) continue;
            point = position with { Y = 0 };
            return true;
        }
        point = default;
        return false;
    }

    public bool ItemOnShootLine(AbstractItemNode checkItemNode, AbstractItemNode shooterNode, AbstractItemNode target, out Vector3 point)
    {
        point = default;
        return CanBlock(checkItemNode, shooterNode, target) && CellOnLine(checkItemNode, LineOf(shooterNode, target), false, out point);
    }

    public AbstractItemNode GetNearestItemOnShootLine(AbstractItemNode shooterNode, AbstractItemNode target,
        Func<AbstractItemNode, bool>? filter = null) =>
        NearestOnLine(shooterNode, target, false, filter) ?? target;

    /// <summary>The next item hit by a shot that passes through its target.</summary>
    public AbstractItemNode? GetNextItemOnShootLine(AbstractItemNode shooterNode, AbstractItemNode target) =>
        NearestOnLine(shooterNode, target, true, null);

    AbstractItemNode? NearestOnLine(AbstractItemNode shooter, AbstractItemNode target, bool beyond, Func<AbstractItemNode, bool>? filter)
    {
        var line = LineOf(shooter, target);
        AbstractItemNode? nearest = null;
        var best = float.MaxValue;
        foreach (var item in itemNodes)
        {
            if (!CanBlock(item, shooter, target) || filter != null && !filter(item) || !CellOnLine(item, line, beyond, out var point)) continue;
            var distance = HorizontalDistanceSquared(point, line.From);
            // Strictly less, so of two equally distant items the one earlier in itemNodes wins.
            if (distance < best) (nearest, best) = (item, distance);
        }
        return nearest;
    }

    static float HorizontalDistanceSquared(Vector3 a, Vector3 b) => (a.X - b.X) * (a.X - b.X) + (a.Z - b.Z) * (a.Z - b.Z);

    public List<AbstractItemNode> GetItemsInSightLine(AbstractItemNode sourceNode, Func<AbstractItemNode, bool>? filter = null) =>
        itemNodes.FindAll(target => target.isPlayer != sourceNode.isPlayer && (filter == null || filter(target)) && !IsBlocked(sourceNode, target));

    /// <summary>
    /// A blocker must also be closer to the source in world space than the target node; a column
    /// between them is not enough.
    /// </summary>
    bool IsBlocked(AbstractItemNode source, AbstractItemNode target)
    {
        var line = LineOf(source, target);
        var distance = HorizontalDistanceSquared(line.To, line.From);
        foreach (var item in itemNodes)
            if (CanBlock(item, source, target) && CellOnLine(item, line, false, out var point)
                && HorizontalDistanceSquared(point, line.From) < distance)
                return true;
        return false;
    }

    public List<GraphNode> GetNodesOnLine(GraphNode from, GraphNode to, bool getPlayerItems)
    {
        var (start, end, side) = (from.Position, to.Position, CellSide);
        return nodes.FindAll(node => node.OnPlayerShip == getPlayerItems && LineIntersectSquare(start, end, node.Position, side));
    }

    /// <summary>
    /// The order matters to SegmentIntersectSquare, which pairs successive entries: 0-1 and 2-3 are
    /// sides of constant X, 1-2 and 3-0 the diagonals.
    /// </summary>
    void FindCorners(Vector3 center, float side)
    {
        var half = side / 2;
        cornersBuffer[0] = new(center.X + half, center.Z + half);
        cornersBuffer[1] = new(center.X + half, center.Z - half);
        cornersBuffer[2] = new(center.X - half, center.Z + half);
        cornersBuffer[3] = new(center.X - half, center.Z - half);
    }

    static float Cross(Vector3 from, Vector3 to, Vector2 corner) => (to.X - from.X) * (corner.Y - from.Z) - (to.Z - from.Z) * (corner.X - from.X);

    /// <summary>Whether the infinite line through both points touches the square.</summary>
    public bool LineIntersectSquare(Vector3 lineFrom, Vector3 lineTo, Vector3 squareCenter, float squareSide)
    {
        FindCorners(squareCenter, squareSide);
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var corner in cornersBuffer)
        {
            var cross = Cross(lineFrom, lineTo, corner);
            (low, high) = (MathF.Min(low, cross), MathF.Max(high, cross));
        }
        // Corners on both sides of the line, or one on it, mean contact. For a line from (0, 0) to
        // (10, 0), a square of side 1 centred at Z 2 gives 15 to 25, a miss; centred at Z 0 it
        // gives -5 to 5, a hit.
        return low <= 0 && high >= 0;
    }

    /// <summary>Checks the two sides across the line of fire and both diagonals.</summary>
    public bool SegmentIntersectSquare(Vector3 lineFrom, Vector3 lineTo, Vector3 squareCenter, float squareSide)
    {
        FindCorners(squareCenter, squareSide);
        // Squared, like the distances compared with it. A point on the line lies between the ends
        // if it is no farther from either than they are from each other.
        var length = HorizontalDistanceSquared(lineFrom, lineTo);
        for (var i = 0; i < 4; i++)
        {
            var (a, b) = (cornersBuffer[i], cornersBuffer[(i + 1) % 4]);
            if (Cross(lineFrom, lineTo, a) * Cross(lineFrom, lineTo, b) > 0) continue;
            var point = Intersect(new(lineFrom.X, lineFrom.Z), new(lineTo.X, lineTo.Z), a, b);
            // For a side parallel to the z axis the intersection is NaN, which counts as a hit.
            if (!(length < HorizontalDistanceSquared(lineFrom, point)) && !(length < HorizontalDistanceSquared(lineTo, point))) return true;
        }
        return false;
    }

    /// <summary>
    /// Solves both line equations for their common point: slope 0, start 2 and slope 1, start 0
    /// meet at X 2, Z 2.
    /// </summary>
    static Vector3 Intersect(Vector2 from, Vector2 to, Vector2 a, Vector2 b)
    {
        var (slope, start) = SlopeAndStart(from, to);
        var (edgeSlope, edgeStart) = SlopeAndStart(a, b);
        return new((start - edgeStart) / (edgeSlope - slope), 0, (start * edgeSlope - slope * edgeStart) / (edgeSlope - slope));
    }

    /// <summary>
    /// Start is the value at X 0: (1, 3) and (3, 7) give slope 2 and start 1. Equal X values divide
    /// by zero, which in float yields infinity or NaN, not an exception.
    /// </summary>
    static (float slope, float start) SlopeAndStart(Vector2 from, Vector2 to) =>
        ((from.Y - to.Y) / (from.X - to.X), (to.Y * from.X - from.Y * to.X) / (from.X - to.X));
}
