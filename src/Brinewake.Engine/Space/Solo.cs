namespace Brinewake.Engine.Space;

/// <summary>While it is in use, nothing is seen of the world that comes before it in the tree.</summary>
public sealed class Solo : Component;
