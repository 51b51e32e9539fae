using Brinewake.Desktop.Modelling;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A mesh on the graphics card, with the data needed to draw it.</summary>
sealed class MeshOnCard : IDisposable
{
    public MeshOnCard(MeshData data)
    {
        (Hull, Side, Opacity) = (data.Hull, data.Side, data.Opacity);
        foreach (var vertex in data.Vertices) Radius = MathF.Max(Radius, vertex.Place.Length());
        // raylib uses 16-bit indices, so larger meshes are stored without them.
        var mesh = data.Vertices.Length <= ushort.MaxValue
            ? Fill(data.Vertices, data.Triangles) : Fill([.. data.Corners.Select(corner => data.Vertices[corner])], data.Triangles);
        if (data.Vertices.Length <= ushort.MaxValue)
        {
            mesh.AllocIndices();
            var corners = mesh.IndicesAs<ushort>();
            for (var i = 0; i < corners.Length; i++) corners[i] = (ushort)data.Corners[i];
        }
        Raylib.UploadMesh(ref mesh, false);
        Forget(ref mesh);
        Mesh = mesh;
    }

    /// <summary>
    /// Frees data that is now on the graphics card. Positions are kept for measuring, and indices because raylib needs them to draw.
    /// </summary>
    static unsafe void Forget(ref Mesh mesh)
    {
        Raylib.MemFree(mesh.Normals);
        Raylib.MemFree(mesh.TexCoords);
        Raylib.MemFree(mesh.Colors);
        mesh.Normals = mesh.TexCoords = null;
        mesh.Colors = null;
    }

    public Mesh Mesh { get; }
    public Hull? Hull { get; }
    public Colour Side { get; }
    public float Opacity { get; }
    /// <summary>The radius of a sphere around the origin that contains the whole mesh.</summary>
    public float Radius { get; }
    /// <summary>The same radius at a position that may scale the mesh.</summary>
    public float RadiusAt(in Matrix4x4 place) => Radius * MathF.Sqrt(MathF.Max(new Vector3(place.M11, place.M12, place.M13).LengthSquared(),
        MathF.Max(new Vector3(place.M21, place.M22, place.M23).LengthSquared(), new Vector3(place.M31, place.M32, place.M33).LengthSquared())));
    /// <summary>The number of the last scene that showed the mesh.</summary>
    public int Scene { get; set; }

    static Mesh Fill(Vertex[] vertices, int triangles)
    {
        var mesh = new Mesh { VertexCount = vertices.Length, TriangleCount = triangles };
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();
        var places = mesh.VerticesAs<Vector3>();
        var normals = mesh.NormalsAs<Vector3>();
        var surfaces = mesh.TexCoordsAs<Vector2>();
        var colours = mesh.ColorsAs<Colour>();
        for (var i = 0; i < vertices.Length; i++)
            (places[i], normals[i], colours[i], surfaces[i]) = (vertices[i].Place, vertices[i].Normal, vertices[i].Colour, vertices[i].Surface);
        return mesh;
    }

    public void Dispose() => Raylib.UnloadMesh(Mesh);
}
