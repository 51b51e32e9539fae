/*
 * Lets a projectile extension state its finish mode, which callers can only read.
 */
namespace Brinewake.Presentation.Projectiles;

public interface IFinishModeExtension : IExtension { FinishMode FinishMode { get; } }
