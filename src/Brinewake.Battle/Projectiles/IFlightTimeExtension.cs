namespace Brinewake.Battle.Projectiles;

/// <summary>Decides how long a flight lasts; the first one that accepts does.</summary>
public interface IFlightTimeExtension : IExtension
{
    bool CanBeUsedForTimeCalculation(AbstractProjectile projectile);
    float CalcFlightTime(AbstractProjectile projectile);
}
