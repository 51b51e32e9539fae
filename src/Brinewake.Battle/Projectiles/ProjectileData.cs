/*
 * Holds two flags; assignment copies them and equality compares both.
 */
namespace Brinewake.Battle.Projectiles;

record struct ProjectileData(bool isReflected, bool isTaken);
