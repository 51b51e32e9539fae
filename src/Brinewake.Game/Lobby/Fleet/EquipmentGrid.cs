namespace Brinewake.Lobby.Fleet;

/// <summary>The cells of a deck, lying on the ship.</summary>
public sealed partial class EquipmentGrid : Component;
