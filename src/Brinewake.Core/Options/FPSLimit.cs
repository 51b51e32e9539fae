/*
 * Lists the frame rate choices, which Settings.ApplyFPSLimit turns into numbers.
 */
namespace Brinewake.Core.Options;

public enum FPSLimit { [Name("fps_optimal")] Optimal, [Name("30")] Limit30, [Name("60")] Limit60, [Name("120")] Limit120 }
