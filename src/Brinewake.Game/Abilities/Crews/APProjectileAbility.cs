namespace Brinewake.Abilities.Crews;

/// <summary>An ability that acts where the captain's projectile lands. Its effect ends with the projectile, however that ends.</summary>
public abstract class APProjectileAbility(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template), IAttackApplyExtension
{
    public abstract void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack);

    /// <summary>A shot on its way hides the effect when it is over; without one nobody would.</summary>
    public void OnStateLeft(bool launched) { if (!launched) DisableEffect(false); }
}
