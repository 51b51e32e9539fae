namespace Brinewake.Battle.Projectiles;

/// <summary>Something an ability or a weapon adds to a projectile.</summary>
public interface IExtension;
