namespace Brinewake.Engine.Space;

/// <summary>Arithmetic that tolerates rounding errors.</summary>
public static class Numbers
{
    public static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
    /// <summary>The vector with length 1, or zero if it has no length.</summary>
    public static Vector3 Unit(Vector3 vector) => vector.Length() <= 1e-5f ? Vector3.Zero : Vector3.Normalize(vector);
}
