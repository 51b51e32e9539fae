namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Removes a cell from the deck.</summary>
public sealed class NoSlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(-1);
    }
}
