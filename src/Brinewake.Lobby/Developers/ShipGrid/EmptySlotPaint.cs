namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Paints a cell that is available from the start.</summary>
public sealed class EmptySlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(0);
    }
}
