namespace Brinewake.Battle.Crews.Abilities;

/// <summary>An ability that acts where the captain's projectile lands. Its visual effect ends with the projectile.</summary>
public abstract class APProjectileAbility(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template), IAttackApplyExtension
{
    bool isFlying;

    public abstract void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack);

    /// <summary>Also needed for shots that miss, are shot down or reflected, and so never take effect.</summary>
    public void Follow(AbstractProjectile projectile)
    {
        isFlying = true;
        projectile.onFinish += OnProjectileFinished;
    }

    void OnProjectileFinished(AbstractProjectile projectile)
    {
        projectile.onFinish -= OnProjectileFinished;
        isFlying = false;
        DisableEffect(false);
    }

    public void OnStateLeft() { if (!isFlying) DisableEffect(false); }
}
