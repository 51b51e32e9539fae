/*
 * Supplies the coordinates of all the ship's slots for highlighting.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class HighlightAllShipSlots : CustomHighlightBase
{
    protected override IEnumerable<Vector2Int> Cells(ShipData ship) => ship.slots.Select(slot => slot.coords);
}
