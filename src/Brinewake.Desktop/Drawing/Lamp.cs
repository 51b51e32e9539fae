namespace Brinewake.Desktop.Drawing;

/// <summary>Light that comes from one place and ends at its reach. Its colour is linear and carries its strength.</summary>
readonly record struct Lamp(Vector3 Place, float Reach, Vector3 Colour)
{
    /// <summary>How many the shaders take.</summary>
    public const int Most = 16;

    public float Weight => Reach * (Colour.X + Colour.Y + Colour.Z);
}
