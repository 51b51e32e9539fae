/*
 * Makes AddExtension replace the detector; the last one added wins.
 */
namespace Brinewake.Battle.Projectiles;

public interface ICollisionModeExtension : IExtension { CollisionMode CollisionMode { get; } }
