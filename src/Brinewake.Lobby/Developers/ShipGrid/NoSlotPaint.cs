namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>No deck at this place.</summary>
public sealed class NoSlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(-1);
    }
}
