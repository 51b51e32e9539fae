namespace Brinewake.Battle.Projectiles;

/// <summary>A shot has landed and its attack has been carried out.</summary>
public sealed record ProjectileHitData(AbstractAttack attack, AttackResult result, Vector3 hitCoords);
