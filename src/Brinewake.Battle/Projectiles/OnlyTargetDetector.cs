namespace Brinewake.Battle.Projectiles;

/// <summary>Ignores everything except the target, and hits it once.</summary>
sealed class OnlyTargetDetector(AbstractProjectile projectile) : ICollisionDetecter
{
    bool targetDamaged;

    public bool DamageAllItems => targetDamaged;
    public bool ForceFinishRequested => false;
    public void Reset() => targetDamaged = false;

    public void TryCollideFor()
    {
        if (targetDamaged || !projectile.TargetReached) return;
        // Set before the hit, which may bounce the projectile to another target.
        targetDamaged = true;
        projectile.InvokeOnHit(projectile.Position, projectile.attack);
    }
}
