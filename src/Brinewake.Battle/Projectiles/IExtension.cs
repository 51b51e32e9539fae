namespace Brinewake.Battle.Projectiles;

/// <summary>An addition to a projectile by an ability or weapon.</summary>
public interface IExtension;
