namespace Brinewake.Battle.Projectiles;

/// <summary>Flies in a high arc over everything. A shot that goes through its target flies on along the deck and falls into the sea.</summary>
public sealed class ArcProjectile : AbstractProjectile
{
    public float flightHeight = 4, minFlightHeight = 1;

    const float Gravity = 9.8f;

    float coefA, coefB, localInitialY;
    Vector3 speed;

    protected override void Launch()
    {
        var height = float.Lerp(minFlightHeight, flightHeight, Range);
        var rise = TargetPosition.Y - source.Y;
        (coefA, coefB) = (2 * rise - 4 * height, 4 * height - rise);
        base.Launch();
        localInitialY = Object.Parent!.ToLocal(source).Y;
    }

    protected override void UpdatePosition(float deltaTime)
    {
        var t = FlightProgress;
        var from = Object.Position;
        Vector3 to;
        if (t > 1)
        {
            to = from + speed * deltaTime;
            speed.Y -= Gravity * deltaTime;
        }
        else
        {
            to = LevelStep(from, Object.Parent!.ToLocal(TargetPosition), deltaTime);
            speed = ((to - from) / deltaTime) with { Y = 0 };
            to.Y = localInitialY + t * (t * coefA + coefB);
        }
        Object.WorldRotation = Turning.Along(Vector3.TransformNormal(to - from, Object.Parent!.ToWorld));
        Object.Position = to;
    }

    /// <summary>Moves by a share of the remaining distance, since the target may move.</summary>
    Vector3 LevelStep(Vector3 from, Vector3 target, float deltaTime)
    {
        if (Numbers.Approximately(FlightProgress, 1)) return target;
        var share = deltaTime / (FlightTime - CurrentFlightTime);
        return from + (target - from) * share;
    }
}
