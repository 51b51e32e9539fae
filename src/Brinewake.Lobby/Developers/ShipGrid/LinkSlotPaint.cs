namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Links a cell to the one painted before: both open together.</summary>
public sealed class LinkSlotPaint : SlotPaintWithHotkey;
