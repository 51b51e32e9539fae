namespace Brinewake.Desktop.Modelling;

/// <summary>A finished mesh, three corners for each triangle, before it goes to the graphics card.</summary>
sealed record MeshData(Vector3[] Places, Vector3[] Normals, Colour[] Colours, Vector2[] Surfaces, Hull? Hull, Colour Side)
{
    public int Triangles => Places.Length / 3;
}
