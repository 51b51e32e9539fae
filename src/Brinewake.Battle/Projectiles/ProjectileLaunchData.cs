namespace Brinewake.Battle.Projectiles;

/// <param name="reflected">Whether it was already in flight and has been reflected or has bounced.</param>
public readonly record struct ProjectileLaunchData(AbstractProjectile projectile, bool reflected);
