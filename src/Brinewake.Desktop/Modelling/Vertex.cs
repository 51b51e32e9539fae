namespace Brinewake.Desktop.Modelling;

/// <summary>A corner that several triangles may share. The surface is its glow and its gloss.</summary>
readonly record struct Vertex(Vector3 Place, Vector3 Normal, Colour Colour, Vector2 Surface)
{
    // Zero has two signs, hence the sums. The generated ones would ask a comparer for each part, which is slow while the game starts.
    public bool Equals(Vertex other) => Place == other.Place && Normal == other.Normal && Colour == other.Colour && Surface == other.Surface;

    public override int GetHashCode()
    {
        var hash = BitConverter.SingleToInt32Bits(Place.X + 0f) * 31 + BitConverter.SingleToInt32Bits(Place.Y + 0f);
        hash = hash * 31 + BitConverter.SingleToInt32Bits(Place.Z + 0f);
        hash = hash * 31 + BitConverter.SingleToInt32Bits(Normal.X + Normal.Y * 3 + Normal.Z * 7 + 0f);
        // The lowest bits of round numbers are all alike.
        hash *= -1640531527;
        return hash ^ hash >>> 15;
    }
}
