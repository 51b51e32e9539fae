namespace Brinewake.Desktop.Modelling;

/// <summary>A finished mesh before it goes to the graphics card: its vertices, and three corners for each triangle.</summary>
sealed record MeshData(Vertex[] Vertices, int[] Corners, Hull? Hull, Colour Side, float Opacity)
{
    public int Triangles => Corners.Length / 3;
}
