namespace Brinewake.Engine.Interface;

/// <summary>Draws the lines and patches of all objects below it flat on the interface, sorted by their Order.</summary>
public sealed class Sketch : Widget;
