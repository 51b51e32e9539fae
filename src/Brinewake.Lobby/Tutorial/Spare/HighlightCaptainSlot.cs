/*
 * Supplies a single cell for highlighting, that of the captain's slot.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class HighlightCaptainSlot : CustomHighlightBase
{
    protected override IEnumerable<Vector2Int> Cells(ShipData ship) => [ship.GetCaptainSlot().coords];
}
