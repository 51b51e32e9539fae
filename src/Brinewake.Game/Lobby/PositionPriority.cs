namespace Brinewake.Lobby;

/// <summary>On which side of its target a hint looks for room first.</summary>
public enum PositionPriority { None, Vertical, Horizontal }
