/*
 * Two flags about a projectile, compared by value.
 */
namespace Brinewake.Battle.Flow;

record struct ProjectileData(bool isReflected, bool isTaken);
