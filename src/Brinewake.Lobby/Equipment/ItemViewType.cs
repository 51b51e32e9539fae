namespace Brinewake.Lobby.Equipment;

/// <summary>A picture on a deck that lies flat on the screen, or the model on a ship.</summary>
public enum ItemViewType { TwoDimensional, TriDimensional }
