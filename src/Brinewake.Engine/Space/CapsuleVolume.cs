/*
 * Finds the nearest point of an upright capsule about its object's origin.
 */
namespace Brinewake.Engine.Space;

public sealed class CapsuleVolume : Volume
{
    public float Radius { get; set; } = 0.5f;
    public float Height { get; set; } = 2;
    protected override Vector3 NearestLocal(Vector3 point)
    {
        // Height includes the caps: 2 with radius 0.5 gives 0.5. A low capsule becomes a ball.
        var half = Math.Max(0, Height / 2 - Radius);
        var core = new Vector3(0, Math.Clamp(point.Y, -half, half), 0);
        var away = point - core;
        return away.Length() <= Radius ? point : core + Vector3.Normalize(away) * Radius;
    }
}
