/*
 * Interpolates in a straight line between two points on a sphere and draws a new target when a
 * leg's duration has run out, so the caller must keep one instance across frames.
 */
namespace Brinewake.Battle.Cameras;

/// <summary>A slow movement around the origin, from one random point to the next.</summary>
struct Roaming
{
    float progress;
    Vector3 last, target;

    public Vector3 Advance(World world, float seconds, float duration, float radius)
    {
        if (world.Display.ReducedMotion) return Vector3.Zero;
        progress += seconds;
        if (progress > duration)
        {
            // The overshoot is kept: with a duration of 2, a progress of 2.1 becomes 0.1, which is
            // 5% into the next leg.
            progress -= duration;
            (last, target) = (target, OnSphere(world.Random.Effects) * radius);
        }
        return last + (target - last) * (progress / duration);
    }

    static Vector3 OnSphere(Dice chance)
    {
        var (height, turn) = (chance.Range(-1f, 1f), chance.Range(0, MathF.Tau));
        var width = MathF.Sqrt(1 - height * height);
        return new(width * MathF.Cos(turn), height, width * MathF.Sin(turn));
    }
}
