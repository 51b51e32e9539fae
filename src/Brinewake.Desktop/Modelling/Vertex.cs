namespace Brinewake.Desktop.Modelling;

/// <summary>A corner that several triangles may share. The surface is its glow and its gloss.</summary>
readonly record struct Vertex(Vector3 Place, Vector3 Normal, Colour Colour, Vector2 Surface)
{
    // The generated one would hash each of the thirteen numbers by itself.
    public override int GetHashCode() => HashCode.Combine(Place, Normal.X + Normal.Y * 3 + Normal.Z * 7, Colour);
}
