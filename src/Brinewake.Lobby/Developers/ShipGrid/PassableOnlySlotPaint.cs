namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Crew may stand here, items may not.</summary>
public sealed class PassableOnlySlotPaint : SlotPaintWithHotkey
{
    public override void Paint(ShipSlot slot)
    {
        base.Paint(slot);
        slot.ChangeRequredUpdate(0);
    }
}
