namespace Brinewake.Desktop.Modelling;

/// <summary>A vertex that several triangles may share. Surface contains glow and gloss.</summary>
readonly record struct Vertex(Vector3 Place, Vector3 Normal, Colour Colour, Vector2 Surface)
{
    // Written by hand because the generated methods are slow while the game starts. The sums treat positive and negative zero alike.
    public bool Equals(Vertex other) => Place == other.Place && Normal == other.Normal && Colour == other.Colour && Surface == other.Surface;

    public override int GetHashCode()
    {
        var hash = BitConverter.SingleToInt32Bits(Place.X + 0f) * 31 + BitConverter.SingleToInt32Bits(Place.Y + 0f);
        hash = hash * 31 + BitConverter.SingleToInt32Bits(Place.Z + 0f);
        hash = hash * 31 + BitConverter.SingleToInt32Bits(Normal.X + Normal.Y * 3 + Normal.Z * 7 + 0f);
        // Mixes the bits, since the lowest bits of round numbers are the same.
        hash *= -1640531527;
        return hash ^ hash >>> 15;
    }
}
