/*
 * Builds the route anew at each Init: it replaces the markers, gives each its state from the
 * number of defeated enemies, and redraws both lines as rows of dots. A click on a marker leaves
 * through onMarkerClick as the index of the enemy.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>The convoy's route: a golden line up to the current enemy, a white one beyond.</summary>
public sealed class RaidMap : Component
{
    const int LinePoints = 10;
    const float BulgeShare = 1 / 6f, Shortest = 0.00001f;
    const string GoldDot = "dot.gold", WhiteDot = "dot.white";

    readonly List<RaidMapMarker> spawnedMarkers = [];

    public required SceneObject container, progressLine, completedLine;
    public required Rect[] mapPoints;
    public required Template<RaidMapMarker> markerTemplate;
    public float dotSize = 14;

    public event Action<int>? onMarkerClick;

    public void Init(List<RaidEnemyType> types, IReadOnlyList<ShipTemplate> ships, int passed)
    {
        foreach (var old in spawnedMarkers) old.Object.Destroy();
        spawnedMarkers.Clear();
        // Enemies beyond the last map point get no marker. The list of ships must cover at least
        // this many entries.
        var pointsCount = Math.Min(types.Count, mapPoints.Length);
        for (var i = 0; i < pointsCount; i++)
        {
            // The handler needs its own copy of i; the loop variable is shared, so every marker
            // would report its final value.
            var (marker, index) = (markerTemplate.Copy(mapPoints[i].Object), i);
            marker.Init(types[i], ships[i], i < passed
                ? RaidMapMarker.State.Done : i == passed ? RaidMapMarker.State.Active : RaidMapMarker.State.Locked);
            marker.onClick += () => onMarkerClick?.Invoke(index);
            spawnedMarkers.Add(marker);
        }
        // Both lines share the point of the current enemy. With 10 points and 3 passed, gold takes
        // points 0 to 3 and white 3 to 9; with 10 passed, gold is capped at 10 points and white
        // gets none.
        Draw(completedLine, GoldDot, 0, Math.Min(passed + 1, pointsCount));
        Draw(progressLine, WhiteDot, passed, pointsCount - passed);
    }

    void Draw(SceneObject line, string paint, int start, int count)
    {
        line.DestroyChildren();
        foreach (var place in Trail([.. mapPoints.Select(point => point.Offset)], start, count))
        {
            var dot = new SceneObject(World, "dot", line).AddRect();
            (dot.Paint, dot.Width, dot.Height, dot.Place, dot.Offset) = (paint, dotSize, dotSize, mapPoints[0].Place, place);
        }
    }

    /// <summary>A dotted line that curves to alternate sides between the points.</summary>
    public static IEnumerable<Vector2> Trail(Vector2[] points, int start, int count)
    {
        // A number of points gives one section fewer, so a count of 0 or 1 yields no dots.
        for (var k = start; k < start + count - 1; k++)
        {
            var way = points[k + 1] - points[k];
            var length = way.Length();
            // A unit vector at right angles to the way, or zero for coinciding points, which would
            // otherwise divide by zero. The sign follows k itself, so the white line goes on
            // alternating where gold stopped. A way of (60, 0) with even k gives (0, -1) and a
            // bulge of nearly 10.
            var side = length < Shortest ? Vector2.Zero : new Vector2(way.Y, -way.X) / length * (k % 2 == 0 ? 1 : -1);
            for (var j = 0; j < LinePoints; j++)
            {
                var t = j / (LinePoints - 1f);
                yield return points[k] + way * t + side * MathF.Sin(t * MathF.PI) * length * BulgeShare;
            }
        }
    }
}
