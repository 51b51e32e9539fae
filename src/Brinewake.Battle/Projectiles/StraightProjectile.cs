/*
 * Follows the current target position until the flight time is over, then keeps the direction and
 * average speed fixed at launch.
 */
namespace Brinewake.Battle.Projectiles;

/// <summary>Flies straight, and past its target if its finish mode allows it.</summary>
public sealed class StraightProjectile : AbstractProjectile
{
    public bool finishTrailWithParticles = true;

    float avgSpeed;
    Vector3 beginPoint, endPoint;

    public override bool FinishWithTrail => finishTrailWithParticles;

    protected override void Launch()
    {
        base.Launch();
        // Needs the FlightTime set by base.Launch: 30 units in 1.5 s give 20 per second.
        avgSpeed = Vector3.Distance(TargetPosition, Position) / FlightTime;
        beginPoint = Position;
        endPoint = attack.IsMiss ? TargetPosition : attack switch
        {
            CannonAttack cannon => cannon.targetNode!.Position,
            CrewRangeAttack shot => shot.targetNode!.CurrentNode.Position,
            AntiProjectileAttack defence => defence.target.Position,
            ThrowableAttack thrown => thrown.TargetNode!.Position,
            _ => endPoint,
        };
    }

    protected override void UpdatePosition(float deltaTime)
    {
        // Reached only in finish modes that don't stop the clock at FlightTime.
        if (CurrentFlightTime > FlightTime)
        {
            Object.WorldPosition += Numbers.Unit(endPoint - beginPoint) * (avgSpeed * deltaTime);
            return;
        }
        var rest = FlightTime - CurrentFlightTime;
        // The time has already advanced, so a 1 s flight in steps of 0.25 s takes shares of 1/3,
        // 1/2 and 1 and arrives in the third step.
        var share = rest <= deltaTime ? 1 : deltaTime / rest;
        Object.WorldPosition += (TargetPosition - Position) * share;
        var along = TargetPosition - Position;
        // On arrival there is no direction left, so the last rotation stays.
        if (along.LengthSquared() > 1e-8f) Object.WorldRotation = Turning.Along(Vector3.Cross(along, Vector3.UnitY));
    }
}
