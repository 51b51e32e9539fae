namespace Brinewake.Engine.Space;

/// <summary>While in use, hides all of the world that comes before it in the tree.</summary>
public sealed class Solo : Component;
