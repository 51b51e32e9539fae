/*
 * Holds the editable model of a map's zones and converts it from and to their shapes. CollectData
 * reads the shapes and joins corners at the same place, and UpdateShapeHolders writes the points
 * back and updates the meshes. In between, the other methods change the points, polygons and
 * zones, and polygons[i] must go on belonging to zones[i]. Positions of points are in the
 * container's local space, so reading and writing both pass through world space.
 */
namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>
/// All zones of a map with their corners. Zones that share a corner share its Point object, so moving it changes all their borders. Polygons and
/// zones have matching indexes.
/// </summary>
public sealed class MapEditorContainer : Component
{
    /// <summary>
    /// The smallest normal float, so in practice only equal positions pass the comparison in
    /// FixPointsAfterUndo.
    /// </summary>
    const float SamePlace = 1.1754944e-38f;

    public required Template<MapZone> zoneTemplate;
    /// <summary>
    /// lineLogicWidth limits how far from a border FindNearestLine still finds it, while
    /// lineRealWidth is only the drawn width.
    /// </summary>
    public float pointRadius = 2, lineRealWidth = 1, lineLogicWidth = 2, newMeshSize = 8;

    public List<Point> points { get; } = [];
    public List<Polygon> polygons { get; } = [];
    public List<MapZone> zones { get; private set; } = [];

    // ---- reading and writing the zones' outlines

    public void CollectData()
    {
        // Old points must go first, or corners could be joined to positions that no zone has any
        // more.
        points.Clear();
        polygons.Clear();
        // The search starts at the parent, because zones are placed beside the container and not
        // under it.
        zones = [.. Object.Parent!.FindAll<MapZone>().Where(zone => zone.Object.InUse)];
        foreach (var zone in zones) AddPolygon(zone);
    }

    public void AddPolygon(MapZone zone)
    {
        zone.Line.Width = lineRealWidth;
        var polygon = new Polygon();
        // Zones can have different positions and rotations, so corners are comparable only once
        // they are in the container's space.
        foreach (var corner in zone.GetShapeCreator().shape)
            polygon.points.Add(PointAt(Object.ToLocal(Vector3.Transform(corner, zone.Object.ToWorld))));
        polygons.Add(polygon);
    }

    Point PointAt(Vector3 position)
    {
        // Reusing a near point is what connects neighbours: two triangles with a common border
        // have six corners but only four points.
        if (points.Find(point => point.IsNear(position)) is { } known) return known;
        points.Add(new(position));
        return points[^1];
    }

    public void UpdateShapeHolders()
    {
        foreach (var (zone, polygon) in zones.Zip(polygons))
        {
            var shape = zone.GetShapeCreator();
            shape.shape.Clear();
            // The reverse of AddPolygon, from the container's space through world space into the
            // shape's own.
            shape.shape.AddRange(polygon.points.Select(point => shape.Object.ToLocal(Vector3.Transform(point.position, Object.ToWorld))));
            shape.UpdateMeshDisplay();
        }
    }

    // ---- zones

    public SceneObject CreateNewPolygon(Vector3 position)
    {
        var place = Vector3.Transform(position, Object.ToWorld);
        var zone = zoneTemplate.Copy(Object.Parent!);
        (zone.Object.WorldPosition, zone.Object.WorldRotation) = (place, Object.WorldRotation);
        // Corners are relative to the zone, which stands at the given position. A size of 8 gives
        // a right triangle with two sides of 8.
        zone.GetShapeCreator().shape.AddRange([Vector3.Zero, new(newMeshSize, 0, 0), new(0, 0, newMeshSize)]);
        // The zone and its polygon are both added at the end, so their indexes match. AddPolygon
        // also joins corners that lie on existing points.
        zones.Add(zone);
        AddPolygon(zone);
        return zone.Object;
    }

    /// <summary>Returns the zone's object, which the caller must destroy.</summary>
    public SceneObject DeletePolygon(int index)
    {
        var (polygon, zone) = (polygons[index], zones[index]);
        polygons.RemoveAt(index);
        zones.RemoveAt(index);
        // Corners that other zones use are kept. The polygon must already be out of the list, or
        // it would count as a user of its own corners.
        foreach (var point in polygon.points.Where(point => !polygons.Exists(other => other.points.Contains(point)))) points.Remove(point);
        return zone.Object;
    }

    public int GetPolygonIndex(MapZone zone) => zones.IndexOf(zone);
    /// <summary>
    /// For a shared corner this is the first zone that has it. An index out of range gives -1.
    /// </summary>
    public int GetPolygonIndex(int pointIndex) =>
        HasPoint(pointIndex) ? polygons.FindIndex(polygon => polygon.points.Contains(points[pointIndex])) : -1;
    public Polygon? GetPolygon(int index) => index >= 0 && index < polygons.Count ? polygons[index] : null;
    public FlatMesh[] GetMeshColliders() => [.. zones.Select(zone => zone.GetShapeCreator().meshCollider)];

    // ---- corners

    bool HasPoint(int index) => index >= 0 && index < points.Count;
    public bool IsPointInPolygon(int polygonIndex, int pointIndex) =>
        HasPoint(pointIndex) && GetPolygon(polygonIndex)?.points.Contains(points[pointIndex]) == true;
    /// <summary>
    /// A corner is a joint if at least two zones use the same Point object; equal positions are not
    /// enough.
    /// </summary>
    public bool IsJointPoint(int pointIndex) => HasPoint(pointIndex) && polygons.Count(polygon => polygon.points.Contains(points[pointIndex])) > 1;

    public void AddPointToPolygon(int polygonIndex, Vector3 position)
    {
        // Makes a new point without looking for one nearby, unlike PointAt, so it is not shared.
        var point = new Point(position);
        polygons[polygonIndex].InsertPoint(point);
        points.Add(point);
    }

    /// <summary>
    /// Lets a zone take over an existing corner. Each zone that has the corner is tried with the
    /// corner after it and then the one before it, and the first success ends the search. Only if
    /// none fits is the corner inserted without regard to a neighbour.
    /// </summary>
    public void AddPointToPolygon(int polygonIndex, int pointIndex)
    {
        var (target, point) = (polygons[polygonIndex], points[pointIndex]);
        foreach (var neighbour in polygons.Where(polygon => polygon.points.Contains(point)).ToArray())
        {
            var at = neighbour.points.IndexOf(point);
            if (target.TryInsertExistingPoint(point, neighbour, neighbour.After(at))
                || target.TryInsertExistingPoint(point, neighbour, neighbour.Before(at)))
                return;
        }
        target.InsertPoint(point);
    }

    /// <summary>Adds the corner to every zone that has this border, whatever its direction.</summary>
    public void AddPointOnLine(int polygonIndex, int lineIndex, Vector3 position)
    {
        var polygon = polygons[polygonIndex];
        // Both ends are read before the insertion, which shifts the corners behind it.
        var (from, to, point) = (polygon.points[lineIndex], polygon.After(lineIndex), new Point(position));
        points.Add(point);
        // The corner goes behind the border's first end. For the last border of four corners, (3 +
        // 1) % 4 = 0 puts it at the front, which is the same place in the ring.
        polygon.points.Insert((lineIndex + 1) % polygon.points.Count, point);
        foreach (var other in polygons.Where(other => other != polygon))
        {
            if (other.points.IndexOf(from) is not (>= 0 and var at)) continue;
            // In a zone that runs the other way, the border's second end comes first. With corners
            // [to, from, x], from is at 1, and inserting there gives [to, point, from, x].
            if (other.After(at) == to) other.points.Insert((at + 1) % other.points.Count, point);
            else if (other.Before(at) == to) other.points.Insert(at, point);
        }
    }

    /// <summary>Also removes zones that have no corners left.</summary>
    public void RemovePoint(int pointIndex)
    {
        var point = points[pointIndex];
        foreach (var polygon in polygons) polygon.DeletePoint(point);
        points.RemoveAt(pointIndex);
        // Goes backwards, because DeletePolygon shortens the lists and would shift zones not yet
        // checked.
        for (var i = polygons.Count - 1; i >= 0; i--) if (polygons[i].points.Count == 0) DeletePolygon(i);
    }

    /// <summary>
    /// Only this zone loses the corner; unlike in RemovePoint, the list of points is not changed.
    /// </summary>
    public void ExcludePointFromPolygon(int polygonIndex, int pointIndex) => polygons[polygonIndex].DeletePoint(points[pointIndex]);

    // ---- edges

    public bool GetLinePoints(int polygonIndex, int lineIndex, out Vector3 begin, out Vector3 end)
    {
        (begin, end) = (default, default);
        // A border has the index of its first corner, so there are as many borders as corners. An
        // index out of range gives false and default positions.
        if (GetPolygon(polygonIndex) is not { } polygon || lineIndex < 0 || lineIndex >= polygon.points.Count) return false;
        (begin, end) = (polygon.points[lineIndex].position, polygon.After(lineIndex).position);
        return true;
    }

    public bool FindNearestLine(Vector3 position, out int lineIndex, out int polygonIndex)
    {
        (lineIndex, polygonIndex) = (-1, -1);
        // Starting from the width instead of infinity rules out borders at that distance or
        // farther. At equal distances the first one found stays, so a shared border is reported
        // for the zone with the lower index.
        var best = lineLogicWidth;
        for (var i = 0; i < polygons.Count; i++)
            for (var line = 0; line < polygons[i].points.Count; line++)
                if (polygons[i].FlatDistanceToLine(line, position.X, position.Z, isFiniteLine: true) is var distance && distance < best)
                    (lineIndex, polygonIndex, best) = (line, i, distance);
        return lineIndex >= 0;
    }

    /// <summary>After the list of points has been restored, the polygons still refer to the old ones.</summary>
    public void FixPointsAfterUndo(bool debug)
    {
        var restored = 0;
        foreach (var polygon in polygons)
            for (var i = 0; i < polygon.points.Count; i++)
            {
                // Replaces the reference with the restored point at the same position, so that
                // moving it changes the polygon again. A corner without a match keeps its old
                // object and is logged.
                if (points.Find(point => point.Distance(polygon.points[i]) < SamePlace) is { } known)
                {
                    polygon.points[i] = known;
                    restored++;
                }
                else World.Log.Error("[MapEditorContainer] Point restoration error.");
            }
        if (debug) World.Log.Info("Total: " + points.Count + " Restored: " + restored);
    }

    /// <summary>
    /// Returns the world position where the ray meets the container's plane.
    /// </summary>
    public Vector3 CalculateIntersectPosition(Ray ray)
    {
        var (place, right, forward) = (Object.WorldPosition, Object.Right, Object.Forward);
        var corner = place + right;
        // Two directions within the plane give its normal. Its length does not matter, because it
        // cancels out in the division below.
        var normal = Vector3.Cross(place - right - corner, place - forward - corner);
        // The ray must not be parallel to the plane, or the divisor is 0. For a level container at
        // the origin and a ray from (0, 10, 0) along (0, -1, 0), the quotient is 20 / 2 = 10 and
        // the result is the origin.
        return ray.Origin + ray.Direction * (Vector3.Dot(corner - ray.Origin, normal) / Vector3.Dot(ray.Direction, normal));
    }
}
