namespace Brinewake.Desktop.Drawing;

/// <summary>A point light with limited range. Its colour is linear and includes the intensity.</summary>
readonly record struct Lamp(Vector3 Place, float Reach, Vector3 Colour)
{
    /// <summary>The maximum number of lamps in the shaders.</summary>
    public const int Most = 16;

    public float Weight => Reach * (Colour.X + Colour.Y + Colour.Z);
}
