/*
 * Describes a shape by a required 2D profile and its sides.
 */
namespace Brinewake.Engine.Space;

public sealed class LatheShape : Shape { public required Vector2[] Profile; public int Sides = 14; }
