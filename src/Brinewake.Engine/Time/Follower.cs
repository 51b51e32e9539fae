namespace Brinewake.Engine.Time;

/// <summary>A position that follows a target without overshooting, like a door on a closer.</summary>
public sealed class Follower
{
    public Vector3 At { get; set; }
    public Vector3 Speed { get; set; }

    /// <summary>About "smoothing" seconds behind the target, never faster than "fastest" units a second.</summary>
    public Vector3 Follow(Vector3 target, float smoothing, float seconds, float fastest = float.PositiveInfinity)
    {
        if (seconds <= 0) return At;
        var rate = 2 / Math.Max(smoothing, 1e-4f);
        var fade = MathF.Exp(-rate * seconds);
        var gap = At - target;
        var widest = fastest / rate * 2;
        if (gap.Length() > widest) gap = Vector3.Normalize(gap) * widest;
        var aim = At - gap;
        var drift = (Speed + rate * gap) * seconds;
        Speed = (Speed - rate * drift) * fade;
        At = aim + (gap + drift) * fade;
        return At;
    }
}
