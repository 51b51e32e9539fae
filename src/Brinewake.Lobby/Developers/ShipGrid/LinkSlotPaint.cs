namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Links a cell to the last one painted, so that both are unlocked together.</summary>
public sealed class LinkSlotPaint : SlotPaintWithHotkey;
