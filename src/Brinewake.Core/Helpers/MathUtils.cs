namespace Brinewake.Core.Helpers;

/// <summary>Angles in radians, easing, and aiming at moving targets.</summary>
public static class MathUtils
{
    public const float PI = 3.1415927f, PI2 = 6.2831855f, PI05 = 1.5707964f, RadiansPerDegree = 0.017453292f;

    [Shared("a table of numbers")]
    static readonly float[] sincostable = [.. Enumerable.Range(0, 360).Select(degree => MathF.Sin(degree * RadiansPerDegree))];

    public static float RADsin(float corner) => GRADsin(corner / PI * 180);
    public static float RADcos(float corner) => GRADsin(corner / PI * 180 + 90);
    public static float GRADcos(float corner) => GRADsin(corner + 90);

    /// <summary>Sine of whole degrees: fast, not exact.</summary>
    public static float GRADsin(float corner)
    {
        var degree = (int)corner % 360;
        return sincostable[degree < 0 ? degree + 360 : degree];
    }

    /// <summary>The heading from one point to another: 0 along y, growing toward x.</summary>
    public static float GetAngle2D(float fromx, float fromy, float tox, float toy) => MathF.Atan2(tox - fromx, toy - fromy);
    public static float GetAngle2D(Vector3 from, Vector3 to) => GetAngle2D(from.X, from.Z, to.X, to.Z);

    /// <summary>The squared distance, which saves a square root.</summary>
    public static float Distance(Vector2 p1, Vector2 p2) => Vector2.DistanceSquared(p1, p2);
    public static float Distance(Vector3 p1, Vector3 p2) => Vector3.DistanceSquared(p1, p2);

    public static void Limit(ref float value, float min, float max) => value = value < min ? min : value > max ? max : value;

    /// <summary>Moves towards the target by half of the gap per unit of seconds times speed.</summary>
    public static void Flow(ref float who, float to, float speed, float seconds) => who += seconds * ((who + to) * 0.5f - who) * speed;

    /// <summary>Moves towards the target at constant speed and stops there.</summary>
    public static void Fade(ref float who, float to, float perSecond, float seconds) =>
        who = MathF.Abs(to - who) <= seconds * perSecond ? to : who + MathF.Sign(to - who) * seconds * perSecond;

    /// <summary>The shorter rotation, from -π up to but excluding π.</summary>
    public static float ClosestRotation(float fromRad, float toRad)
    {
        var turn = toRad - fromRad;
        while (turn >= PI) turn -= PI2;
        while (turn < -PI) turn += PI2;
        return turn;
    }

    public static int SteerToTarget(float closestRotation) => closestRotation < -0.2f ? -1 : closestRotation > 0.2f ? 1 : 0;

    public static float GetRotationToTarget(SceneObject from, Vector3 target) =>
        ClosestRotation(GetAngle2D(default, from.Forward), GetAngle2D(from.WorldPosition, target));

    public static float EaseInQuad(float t, float v1, float v2, float d) => v1 + v2 * (t / d) * (t / d);
    public static float EaseOutQuad(float t, float v1, float v2, float d) => v1 - v2 * (t / d) * (t / d - 2);

    public static float EaseInOutQuad(float t, float b, float c, float d)
    {
        var half = t / (d / 2);
        return half < 1 ? b + c / 2 * half * half : b - c / 2 * ((half - 1) * (half - 3) - 1);
    }

    /// <summary>Where to aim so that a shot hits a moving target.</summary>
    public static Vector3 Intercept(Vector3 shooterPosition, Vector3 shooterVelocity, float shotSpeed, Vector3 targetPosition, Vector3 targetVelocity)
    {
        var velocity = targetVelocity - shooterVelocity;
        return targetPosition + FirstOrderInterceptTime(shotSpeed, targetPosition - shooterPosition, velocity) * velocity;
    }

    /// <summary>The flight time of such a shot; 0 if the target stands still or cannot be reached.</summary>
    public static float FirstOrderInterceptTime(float shotSpeed, Vector3 targetRelativePosition, Vector3 targetRelativeVelocity)
    {
        var speedSquared = targetRelativeVelocity.LengthSquared();
        if (speedSquared < 0.001f) return 0;
        var a = speedSquared - shotSpeed * shotSpeed;
        var b = 2 * Vector3.Dot(targetRelativePosition, targetRelativeVelocity);
        var c = targetRelativePosition.LengthSquared();
        if (MathF.Abs(a) < 0.001f) return MathF.Max(-c / b, 0);
        var root = b * b - 4 * a * c;
        if (root < 0) return 0;
        var (first, second) = ((-b + MathF.Sqrt(root)) / (2 * a), (-b - MathF.Sqrt(root)) / (2 * a));
        if (first <= 0) return MathF.Max(second, 0);
        return second > 0 ? MathF.Min(first, second) : first;
    }
}
