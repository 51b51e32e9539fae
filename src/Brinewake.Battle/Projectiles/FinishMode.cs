namespace Brinewake.Battle.Projectiles;

/// <summary>What ends a projectile's flight.</summary>
public enum FinishMode { TargetReached, OutCamera, FinitePierce, ItemsDamaged }
