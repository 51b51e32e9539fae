/*
 * Tells three kinds of time apart in one byte; Frame is the default.
 */
namespace Brinewake.Engine.Running;

public enum Clock : byte { Frame, Step, Real }
