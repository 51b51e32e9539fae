namespace Brinewake.Lobby.Ships;

/// <summary>A small picture of a deck inside the ship's outline. Cells have the same size for all ships, so that decks can be compared.</summary>
public sealed class FixedShipGrid : Component
{
    public required ItemUIGrid slots;
    public required Rect shipSide;
    /// <summary>Distances from the outermost cells to the outline.</summary>
    public float bow = 22, rail = 10;

    public void Init(ShipTemplate template, bool showUpgradeSlots)
    {
        slots.Init(template, showUpgradeSlots);
        var walkway = WalkwayRows(template) * (slots.cell + slots.gap);
        slots.Rect.Offset = new(0, -walkway / 2);
        (shipSide.Width, shipSide.Height) = (slots.Rect.Width + 2 * bow, slots.Rect.Height - walkway + 2 * rail);
        Rect.Height = shipSide.Height;
    }

    /// <summary>Rows at the lower rail that the crew only walk on; their cells are not shown.</summary>
    static int WalkwayRows(ShipTemplate template) =>
        template.slots.GroupBy(slot => slot.coords.x).OrderByDescending(row => row.Key)
            .TakeWhile(row => row.All(slot => slot.LockedForEquip)).Count();
}
