namespace Brinewake.Battle.Projectiles;

/// <summary>Finds what a projectile hits in each step.</summary>
public interface ICollisionDetecter
{
    bool DamageAllItems { get; }
    bool ForceFinishRequested { get; }
    void TryCollideFor();
    void Reset();
}
