/*
 * Assigns the fixed hotKey during Init, after the base has unselected the paint.
 */
namespace Brinewake.Lobby.Developers.ShipGrid;

public abstract class SlotPaintWithHotkey : ShipSlotPaint
{
    public required string hotKey;

    public override void Init()
    {
        base.Init();
        SetHotkey(hotKey);
    }
}
