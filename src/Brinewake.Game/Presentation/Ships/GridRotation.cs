namespace Brinewake.Presentation.Ships;

/// <summary>The side of a two-ship scene that a deck grid is built for.</summary>
public enum GridRotation { LeftShip, RightShip }
