/*
 * Picks the slots that require exactly this upgrade, not lower ones; the base class turns their
 * coordinates into highlights.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class HiglightUpgradeSlots : CustomHighlightBase
{
    public int shipUpgrade;

    protected override IEnumerable<Vector2Int> Cells(ShipData ship) =>
        ship.template.slots.Where(slot => slot.requiredUpgrade == shipUpgrade).Select(slot => slot.coords);
}
