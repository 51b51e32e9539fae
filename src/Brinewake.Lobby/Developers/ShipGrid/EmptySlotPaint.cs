namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>A cell that is open from the start.</summary>
public sealed class EmptySlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(0);
    }
}
