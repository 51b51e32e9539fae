/*
 * Moves an unswung point towards the target and places the object beside it. Launch prepares a
 * parabola for the swing, and UpdatePosition evaluates it by the level distance covered, not by
 * time.
 */
namespace Brinewake.Battle.Projectiles;

/// <summary>Swings around its path, least at the start and the end.</summary>
public sealed class HoverProjectile : AbstractProjectile
{
    public float flightHeight = 1, minFlightHeight = 0.2f;

    float coefA, coefB, initialDistance, localInitialY;
    /// <summary>
    /// The point on the path without the swing. Continuing from Object.Position instead would add
    /// up the swing of all steps.
    /// </summary>
    Vector3 prevPos;

    float LevelDistance => new Vector2(TargetPosition.X - Position.X, TargetPosition.Z - Position.Z).Length();

    protected override void Launch()
    {
        var height = float.Lerp(minFlightHeight, flightHeight, Range);
        (coefA, coefB) = (-4 * height, 4 * height);
        base.Launch();
        initialDistance = LevelDistance;
        prevPos = Object.Position;
        localInitialY = Object.Parent!.ToLocal(source).Y;
    }

    protected override void UpdatePosition(float deltaTime)
    {
        var parent = Object.Parent!;
        // Turns negative if the target moves away beyond the initial distance, hence the clamp for
        // the height below.
        var p = 1 - LevelDistance / initialDistance;
        var target = parent.ToLocal(TargetPosition);
        var share = Numbers.Approximately(FlightProgress, 1) ? 1 : deltaTime / (FlightTime - CurrentFlightTime);
        var basis = prevPos + (target - prevPos) * share;
        basis.Y = localInitialY + Math.Clamp(p, 0, 1) * (target.Y - localInitialY);
        var side = Numbers.Unit(Vector3.Cross(Vector3.TransformNormal(basis - prevPos, parent.ToWorld), Object.Right));
        prevPos = basis;
        // Equals 4 * height * p * (1 - p): with height 1, p = 0.25 gives 0.75 and p = 0.5 the full
        // 1.
        Object.Position = basis + side * (p * (p * coefA + coefB));
    }
}
