/*
 * Lets a projectile extension act on an attack after it has been applied.
 */
namespace Brinewake.Presentation.Projectiles;

public interface IAttackApplyExtension : IExtension { void AfterAttackApplied(AbstractProjectile projectile, AbstractAttack attack); }
