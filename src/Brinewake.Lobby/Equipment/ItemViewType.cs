namespace Brinewake.Lobby.Equipment;

/// <summary>An icon on a flat deck, or the model on a ship.</summary>
public enum ItemViewType { TwoDimensional, TriDimensional }
