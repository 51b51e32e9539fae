namespace Brinewake.Battle.Crews.Abilities;

/// <summary>An ability that acts where the captain's projectile lands. Its effect ends with the projectile, however that ends.</summary>
public abstract class APProjectileAbility(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template), IAttackApplyExtension
{
    bool isFlying;

    public abstract void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack);

    /// <summary>Also for shots that miss, are shot down or sent back: those never come to act.</summary>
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
