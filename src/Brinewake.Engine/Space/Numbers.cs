namespace Brinewake.Engine.Space;

/// <summary>Sums with numbers that are never quite exact.</summary>
public static class Numbers
{
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
    /// <summary>A direction; none for a vector without a length.</summary>
    public static Vector3 Unit(Vector3 vector) => vector.Length() <= 1e-5f ? Vector3.Zero : Vector3.Normalize(vector);
}
