namespace Brinewake.Engine.Interface;

/// <summary>Shows the lines and patches of all objects below it, flat on the interface and in the order in which they are to lie.</summary>
public sealed class Sketch : Widget;
