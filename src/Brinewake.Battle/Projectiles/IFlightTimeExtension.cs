namespace Brinewake.Battle.Projectiles;

/// <summary>Sets the flight time. The first extension that accepts the projectile is used.</summary>
public interface IFlightTimeExtension : IExtension
{
    bool CanBeUsedForTimeCalculation(AbstractProjectile projectile);
    float CalcFlightTime(AbstractProjectile projectile);
}
