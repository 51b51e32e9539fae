/*
 * InvokeOnHit calls this after onHit, unless the attack was refused.
 */
namespace Brinewake.Battle.Projectiles;

public interface IAttackApplyExtension : IExtension { void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack); }
