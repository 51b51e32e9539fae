namespace Brinewake.Desktop.Modelling;

/// <summary>
/// Collects the triangles of a mesh. Face corners must be ordered so that the cross product of the first two edges points outwards.
/// </summary>
sealed class Shaper
{
    const float Nothing = 1e-12f;
    readonly List<int> corners = [];
    // A custom hash table: a generic dictionary with this key would have to be compiled by the JIT at every start.
    Vertex[] vertices = new Vertex[256];
    /// <summary>The last vertex for each hash, and for each vertex the previous one with the same hash. Indices start at 1.</summary>
    int[] last = new int[512], before = new int[256];
    int count;
    bool mirrored;

    /// <summary>The transformation for the following shapes.</summary>
    public Matrix4x4 Place { get; set { field = value; mirrored = value.GetDeterminant() < 0; } } = Matrix4x4.Identity;
    public Finish Finish { get; set; }
    /// <summary>Makes the following shapes visible from inside, as for a barrel.</summary>
    public bool Inside { get; set; }
    /// <summary>Omits details that are not visible in small pictures: bevels, and every second side of round shapes.</summary>
    public bool Coarse { get; init; }
    /// <summary>The hull that decks, gun ports and masts refer to.</summary>
    public Hull? Hull { get; set; }
    public Sailcloth Sailcloth { get; set; } = new();

    /// <summary>How far the wind fills sails and flags; at 0 they hang down.</summary>
    public float Wind { get; set; } = 1;
    /// <summary>Omits sails and flags, for scenes that animate them as separate models.</summary>
    public bool Bare { get; set; }

    /// <summary>The model's colour unless the game sets another one.</summary>
    public Colour Side { get; set; } = Colour.White;

    /// <summary>Below 1 the whole model is translucent.</summary>
    public float Opacity { get; set; } = 1;

    public int Sides(int fine) => Coarse ? Math.Max(Math.Min(fine, 5), fine / 2) : fine;

    public MeshData Finished() => new(vertices[..count], [.. corners], Hull, Side, Opacity);

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Colour? colour = null)
    {
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() > Nothing) Triangle((a, normal), (b, normal), (c, normal), colour ?? Finish.Colour);
    }

    void Triangle((Vector3 Place, Vector3 Normal) a, (Vector3 Place, Vector3 Normal) b, (Vector3 Place, Vector3 Normal) c, Colour colour)
    {
        // The game uses a left-handed coordinate system, which reverses the corner order for the graphics card.
        if (mirrored == Inside) (b, c) = (c, b);
        Corner(a, colour);
        Corner(b, colour);
        Corner(c, colour);
    }

    void Corner((Vector3 Place, Vector3 Normal) corner, Colour colour)
    {
        var normal = Vector3.Normalize(Vector3.TransformNormal(Inside ? -corner.Normal : corner.Normal, Place));
        var vertex = new Vertex(Vector3.Transform(corner.Place, Place), normal, colour, new(Finish.Glow, Finish.Gloss));
        corners.Add(NumberOf(vertex));
    }

    int NumberOf(in Vertex vertex)
    {
        ref var newest = ref last[vertex.GetHashCode() & last.Length - 1];
        for (var at = newest; at > 0; at = before[at - 1])
            if (vertices[at - 1].Equals(vertex)) return at - 1;
        if (count == vertices.Length)
        {
            Grow();
            return NumberOf(vertex);
        }
        (vertices[count], before[count], newest) = (vertex, newest, ++count);
        return count - 1;
    }

    void Grow()
    {
        Array.Resize(ref vertices, count * 2);
        (last, before) = (new int[count * 4], new int[count * 2]);
        for (var i = 0; i < count; i++)
        {
            ref var newest = ref last[vertices[i].GetHashCode() & last.Length - 1];
            (before[i], newest) = (newest, i + 1);
        }
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour? colour = null)
    {
        Triangle(a, b, c, colour);
        Triangle(a, c, d, colour);
    }

    /// <summary>A flat convex face, oriented so that its front faces "outwards".</summary>
    public void Face(Vector3 outwards, params Span<Vector3> corners)
    {
        if (Vector3.Dot(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]), outwards) < 0) corners.Reverse();
        for (var i = 1; i + 1 < corners.Length; i++) Triangle(corners[0], corners[i], corners[i + 1]);
    }

    /// <summary>A surface through rows of points. Seen from outside, the columns run to the right and the rows upwards.</summary>
    public void Sheet(Vector3[,] points, bool smooth = true, bool closed = false, bool bothSides = false, Func<int, int, Colour>? colour = null)
    {
        var bends = smooth ? Bends(points, closed) : null;
        for (var row = 0; row + 1 < points.GetLength(0); row++)
            for (var column = 0; column + 1 < points.GetLength(1); column++)
            {
                var paint = colour?.Invoke(row, column) ?? Finish.Colour;
                (int, int) a = (row, column), b = (row, column + 1), c = (row + 1, column + 1), d = (row + 1, column);
                Part(a, b, c, 1, paint);
                Part(a, c, d, 1, paint);
                if (!bothSides) continue;
                Part(a, c, b, -1, paint);
                Part(a, d, c, -1, paint);
            }

        void Part((int, int) a, (int, int) b, (int, int) c, int side, Colour paint)
        {
            var (at, bt, ct) = (points[a.Item1, a.Item2], points[b.Item1, b.Item2], points[c.Item1, c.Item2]);
            var flat = Vector3.Cross(bt - at, ct - at);
            if (flat.LengthSquared() > Nothing / 10) Triangle((at, Bend(a)), (bt, Bend(b)), (ct, Bend(c)), paint);

            Vector3 Bend((int, int) corner) =>
                bends?[corner.Item1, corner.Item2] is { } normal && normal.LengthSquared() > Nothing / 100 ? normal * side : flat;
        }
    }

    /// <summary>The sum of the normals of the faces around each point.</summary>
    static Vector3[,] Bends(Vector3[,] points, bool closed)
    {
        var (rows, columns) = (points.GetLength(0), points.GetLength(1));
        var bends = new Vector3[rows, columns];
        for (var row = 0; row + 1 < rows; row++)
            for (var column = 0; column + 1 < columns; column++)
            {
                var (a, b, c, d) = (points[row, column], points[row, column + 1], points[row + 1, column + 1], points[row + 1, column]);
                var normal = Vector3.Cross(b - a, d - a) + Vector3.Cross(d - c, b - c);
                bends[row, column] += normal;
                bends[row, column + 1] += normal;
                bends[row + 1, column] += normal;
                bends[row + 1, column + 1] += normal;
            }
        for (var row = 0; row < rows && closed; row++) bends[row, 0] = bends[row, columns - 1] = bends[row, 0] + bends[row, columns - 1];
        JoinPole(points, bends, 0);
        JoinPole(points, bends, rows - 1);
        return bends;
    }

    /// <summary>At the pole of a sphere all points of a row coincide and share a normal.</summary>
    static void JoinPole(Vector3[,] points, Vector3[,] bends, int row)
    {
        var columns = points.GetLength(1);
        if ((points[row, 0] - points[row, columns / 2]).LengthSquared() > 1e-9f) return;
        var sum = Vector3.Zero;
        for (var column = 0; column < columns; column++) sum += bends[row, column];
        for (var column = 0; column < columns; column++) bends[row, column] = sum;
    }
}
