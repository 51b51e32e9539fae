namespace Brinewake.Desktop.Modelling;

/// <summary>A finished mesh before it is sent to the graphics card: vertices, and three indices for each triangle.</summary>
sealed record MeshData(Vertex[] Vertices, int[] Corners, Hull? Hull, Colour Side, float Opacity)
{
    public int Triangles => Corners.Length / 3;
}
