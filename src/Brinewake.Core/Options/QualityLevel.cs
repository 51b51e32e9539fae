/*
 * Lists quality levels in ascending order; Settings passes their position, 0 to 3, to the display.
 */
namespace Brinewake.Core.Options;

public enum QualityLevel { [Name("quality_low")] Low, [Name("quality_medium")] Medium, [Name("quality_high")] High, [Name("quality_ultra")] Ultra }
