/*
 * Selects the detector that AddExtension creates; values without a case throw.
 */
namespace Brinewake.Battle.Projectiles;

public enum CollisionMode { OnlyTarget, Colliders }
