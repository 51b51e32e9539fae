namespace Brinewake.Battle.Projectiles;

/// <summary>Passes over everything but its target, and hits that once.</summary>
sealed class OnlyTargetDetector(AbstractProjectile projectile) : ICollisionDetecter
{
    bool targetDamaged;

    public bool DamageAllItems => targetDamaged;
    public bool ForceFinishRequested => false;
    public void Reset() => targetDamaged = false;

    public void TryCollideFor()
    {
        if (targetDamaged || !projectile.TargetReached) return;
        // Noted before the hit, which may send the projectile on to another target.
        targetDamaged = true;
        projectile.InvokeOnHit(projectile.Position, projectile.attack);
    }
}
