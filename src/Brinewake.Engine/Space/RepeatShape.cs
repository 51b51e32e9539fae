/*
 * Describes child shapes with the count and step for repeating them.
 */
namespace Brinewake.Engine.Space;

public sealed class RepeatShape : Shape { public required int Count; public required Vector3 Step; public Shape[] Shapes = []; }
