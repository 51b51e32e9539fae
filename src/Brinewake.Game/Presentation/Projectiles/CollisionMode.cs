/*
 * Names the modes that an ICollisionModeExtension can report, with OnlyTarget as the default.
 */
namespace Brinewake.Presentation.Projectiles;

public enum CollisionMode { OnlyTarget, Colliders }
