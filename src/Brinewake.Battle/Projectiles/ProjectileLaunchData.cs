namespace Brinewake.Battle.Projectiles;

/// <param name="reflected">It was in flight already: a shield has sent it back, or it has bounced.</param>
public readonly record struct ProjectileLaunchData(AbstractProjectile projectile, bool reflected);
