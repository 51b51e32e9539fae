namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>Fills an outline with triangles by cutting off one corner after another. The vertices keep the outline's order.</summary>
public static class Triangulator
{
    public static FlatMesh Triangulate(IReadOnlyList<Vector3> outline)
    {
        var left = Enumerable.Range(0, outline.Count).ToList();
        var triangles = new List<int>();
        var turn = Area(outline) > 0 ? 2 : 1;
        while (left.Count > 3 && Enumerable.Range(0, left.Count).FirstOrDefault(IsEar, -1) is >= 0 and var ear)
        {
            triangles.AddRange(Corner(ear));
            left.RemoveAt(ear);
        }
        if (left.Count >= 3) triangles.AddRange(left.Take(3));
        return new([.. outline], [.. triangles]);

        int[] Corner(int at) => [left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]];

        bool IsEar(int at)
        {
            var corner = Corner(at);
            var (a, b, c) = (outline[corner[0]], outline[corner[1]], outline[corner[2]]);
            return Point.Orientation(a, b, c) == turn
                && left.TrueForAll(other => corner.Contains(other) || !FlatMesh.IsInside(outline[other], a, b, c));
        }
    }

    /// <summary>Positive if the outline runs anticlockwise, with x to the right and z up.</summary>
    static float Area(IReadOnlyList<Vector3> outline)
    {
        var sum = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            sum += from.X * to.Z - to.X * from.Z;
        }
        return sum / 2;
    }
}
