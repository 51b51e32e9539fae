using System.Runtime.InteropServices;
using Brinewake.Desktop.Modelling;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A mesh on the graphics card, with what the drawing must know of it.</summary>
sealed class MeshOnCard : IDisposable
{
    public MeshOnCard(MeshData data)
    {
        (Hull, Side) = (data.Hull, data.Side);
        foreach (var place in data.Places) Radius = MathF.Max(Radius, place.Length());
        var mesh = new Mesh { VertexCount = data.Places.Length, TriangleCount = data.Triangles };
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();
        data.Places.CopyTo(mesh.VerticesAs<Vector3>());
        data.Normals.CopyTo(mesh.NormalsAs<Vector3>());
        data.Surfaces.CopyTo(mesh.TexCoordsAs<Vector2>());
        MemoryMarshal.Cast<Colour, Color>(data.Colours).CopyTo(mesh.ColorsAs<Color>());
        Raylib.UploadMesh(ref mesh, false);
        Mesh = mesh;
    }

    public Mesh Mesh { get; }
    public Hull? Hull { get; }
    public Colour Side { get; }
    /// <summary>Of a ball around the mesh's origin that holds all of it.</summary>
    public float Radius { get; }

    public void Dispose() => Raylib.UnloadMesh(Mesh);
}
