/*
 * Describes a box by a size that must be set and a bevel.
 */
namespace Brinewake.Engine.Space;

public sealed class BoxShape : Shape { public required Vector3 Size; public float Bevel = 0.02f; }
