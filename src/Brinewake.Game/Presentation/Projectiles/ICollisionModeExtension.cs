/*
 * Lets a projectile extension state its collision mode, which callers can only read.
 */
namespace Brinewake.Presentation.Projectiles;

public interface ICollisionModeExtension : IExtension { CollisionMode CollisionMode { get; } }
