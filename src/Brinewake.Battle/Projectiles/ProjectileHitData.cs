namespace Brinewake.Battle.Projectiles;

/// <summary>The result of a shot that has landed.</summary>
public sealed record ProjectileHitData(AbstractAttack attack, AttackResult result, Vector3 hitCoords);
