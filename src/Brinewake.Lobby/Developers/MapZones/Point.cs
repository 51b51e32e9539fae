namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>A corner of one or more zones. Heights are ignored, since zones lie in a plane.</summary>
public sealed class Point(Vector3 position)
{
    public const float delta = 0.02f;

    public Vector3 position = position;

    public bool IsNear(Vector3 other) => Vector3.Distance(position, other) <= delta;
    public bool IsNear(Point point) => IsNear(point.position);
    public float Distance(Point point) => Vector3.Distance(position, point.position);

    /// <summary>0 if the three points lie on a line, 1 or 2 for the two directions of rotation.</summary>
    public static int Orientation(Vector3 p, Vector3 q, Vector3 r)
    {
        var turn = (q.Z - p.Z) * (r.X - q.X) - (q.X - p.X) * (r.Z - q.Z);
        return turn == 0 ? 0 : turn > 0 ? 1 : 2;
    }

    /// <summary>For three points on a line: whether q lies between the others.</summary>
    public static bool OnSegment(Vector3 p, Vector3 q, Vector3 r) =>
        q.X <= Math.Max(p.X, r.X) && q.X >= Math.Min(p.X, r.X) && q.Z <= Math.Max(p.Z, r.Z) && q.Z >= Math.Min(p.Z, r.Z);
}
