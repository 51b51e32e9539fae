/*
 * Holds a zone's outline as a closed ring of Point objects and finds where a new corner fits
 * without crossing it. InsertPoint relies on FindInsertPosition, which ranks the edges by
 * FlatDistanceToLine and rejects crossings with IntersectsBy, while TryInsertExistingPoint takes
 * over a corner from a neighbour. Corners are matched by reference, so another Point at the same
 * position counts as a different corner.
 */
namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>The corners of a zone in order. Neighbouring zones share corners.</summary>
public sealed class Polygon
{
    const string ImpossibleAddPoint = "Нельзя добавить точку в полигон без самопересечений или наложений.";
    const float ShortestEdge = 0.00001f;

    public readonly List<Point> points = [];

    /// <summary>
    /// Wraps from the last corner to the first, which closes the ring; the list must not be empty.
    /// </summary>
    public Point After(int index) => points[(index + 1) % points.Count];
    public Point Before(int index) => points[index == 0 ? points.Count - 1 : index - 1];
    public void DeletePoint(Point point) => points.Remove(point);

    public void InsertPoint(Point point)
    {
        var place = FindInsertPosition(point, lineIsFinite: true);
        if (place < 0) throw new InvalidOperationException(ImpossibleAddPoint);
        points.Insert(place, point);
    }

    /// <summary>The index of the nearest edge into which the point can be inserted without crossing the polygon; -1 if there is none.</summary>
    public int FindInsertPosition(Point point, bool lineIsFinite)
    {
        // Up to two points enclose no area, so a further one is simply appended.
        if (points.Count <= 2) return points.Count;
        var (found, best) = (-1, float.MaxValue);
        for (var i = 0; i < points.Count; i++)
        {
            var distance = FlatDistanceToLine(i, point.position.X, point.position.Z, lineIsFinite);
            // Edge i runs from corner i to the next, so a point that splits it goes to i + 1; for
            // the last edge that is the end of the list.
            if (distance < best && !IntersectsBy(point, points[i]) && !IntersectsBy(point, After(i))) (found, best) = (i + 1, distance);
        }
        // If no edge lies squarely opposite the point, a second pass measures to the edges'
        // endless lines. That pass cannot recurse again.
        return found < 0 && lineIsFinite ? FindInsertPosition(point, lineIsFinite: false) : found;
    }

    public float FlatDistanceToLine(int line, float x, float z, bool isFiniteLine)
    {
        var (from, to, point) = (Flat(points[line]), Flat(After(line)), new Vector2(x, z));
        var length = Vector2.Distance(from, to);
        var way = length <= ShortestEdge ? Vector2.Zero : (to - from) / length;
        var along = Vector2.Dot(point - from, way);
        // For an edge from (0,0) to (4,0), the point (2,3) is 3 away. The point (5,3) projects
        // beyond the end, so it gets MaxValue, which FindInsertPosition never picks, or 3 if the
        // line is endless.
        return isFiniteLine && (along < 0 || along > length) ? float.MaxValue : Vector2.Distance(point, from + way * along);
    }

    static Vector2 Flat(Point point) => new(point.position.X, point.position.Z);

    /// <summary>Whether the line to one of the polygon's points crosses an edge that does not end there.</summary>
    public bool IntersectsBy(Point newPoint, Point existingPoint)
    {
        for (var i = 0; i < points.Count; i++)
            if (points[i] != existingPoint && After(i) != existingPoint
                && IsSegmentIntersects(newPoint.position, existingPoint.position, points[i].position, After(i).position))
                return true;
        return false;
    }

    /// <summary>Touching ends count as an intersection.</summary>
    public static bool IsSegmentIntersects(Vector3 p1, Vector3 q1, Vector3 p2, Vector3 q2)
    {
        var (o1, o2, o3, o4) =
            (Point.Orientation(p1, q1, p2), Point.Orientation(p1, q1, q2), Point.Orientation(p2, q2, p1), Point.Orientation(p2, q2, q1));
        // Segments cross if each has the other's ends on different sides; the remaining cases
        // catch an end that lies exactly on the other segment.
        return o1 != o2 && o3 != o4
            || o1 == 0 && Point.OnSegment(p1, p2, q1) || o2 == 0 && Point.OnSegment(p1, q2, q1)
            || o3 == 0 && Point.OnSegment(p2, p1, q2) || o4 == 0 && Point.OnSegment(p2, q1, q2);
    }

    /// <summary>Adds a neighbour's corner beside one that both already share, so that the common border stays closed.</summary>
    public bool TryInsertExistingPoint(Point point, Polygon fromPolygon, Point anchorPoint)
    {
        var anchor = points.IndexOf(anchorPoint);
        if (anchor < 0) return false;
        var (before, after) = (Before(anchor), After(anchor));
        var clearBefore = IsClear(before);
        // With the next corner shared, the common border leaves the anchor on that side, so the
        // point goes on the other side, before the anchor.
        if (clearBefore && fromPolygon.points.Contains(after)) return Insert(anchor);
        var clearAfter = IsClear(after);
        if (clearAfter && fromPolygon.points.Contains(before)) return Insert((anchor + 1) % points.Count);
        if (clearBefore) return Insert(anchor);
        return clearAfter && Insert((anchor + 1) % points.Count);

        bool IsClear(Point from) => !fromPolygon.IntersectsBy(from, point) && !IntersectsBy(point, from);

        bool Insert(int place)
        {
            points.Insert(place, point);
            return true;
        }
    }
}
