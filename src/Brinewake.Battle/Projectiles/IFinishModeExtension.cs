/*
 * Makes AddExtension replace the finish mode; the last one added wins.
 */
namespace Brinewake.Battle.Projectiles;

public interface IFinishModeExtension : IExtension { FinishMode FinishMode { get; } }
