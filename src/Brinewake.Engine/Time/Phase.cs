/*
 * Names the moments at which a waiting routine can be resumed.
 */
namespace Brinewake.Engine.Time;

enum Phase : byte { Frame, Step, FrameEnd }
