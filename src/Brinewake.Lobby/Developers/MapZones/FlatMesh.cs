/*
 * Holds a list of triangles and tells whether a point lies in any of them, stopping at the first
 * hit.
 */
namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>Triangles in a horizontal plane, with three indexes each.</summary>
public sealed record FlatMesh(Vector3[] Vertices, int[] Triangles)
{
    [Shared("never changes")] public static readonly FlatMesh Empty = new([], []);

    /// <summary>Ignores heights.</summary>
    public bool Contains(Vector3 point)
    {
        for (var i = 0; i < Triangles.Length; i += 3)
            if (IsInside(point, Vertices[Triangles[i]], Vertices[Triangles[i + 1]], Vertices[Triangles[i + 2]])) return true;
        return false;
    }

    /// <summary>
    /// Results 1 and 2 for different edges put the point outside. Results such as 1, 1, 0 or 2, 2,
    /// 2 count as inside, so the direction of the corners does not matter.
    /// </summary>
    internal static bool IsInside(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var (first, second, third) = (Point.Orientation(a, b, point), Point.Orientation(b, c, point), Point.Orientation(c, a, point));
        var isLeft = first == 1 || second == 1 || third == 1;
        var isRight = first == 2 || second == 2 || third == 2;
        return !(isLeft && isRight);
    }
}
