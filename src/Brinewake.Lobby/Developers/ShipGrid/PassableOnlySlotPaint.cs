namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Paints a cell that crew can walk on but that takes no items.</summary>
public sealed class PassableOnlySlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(0);
    }
}
