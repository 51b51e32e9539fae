namespace Brinewake.Lobby.Ships;

/// <summary>A deck as a small picture inside the outline of its ship. The cells of all ships are equally large, so that decks can be compared.</summary>
public sealed class FixedShipGrid : Component
{
    public required ItemUIGrid slots;
    public required Rect shipSide;
    /// <summary>From the outermost cells to the outline.</summary>
    public float bow = 22, rail = 10;

    public void Init(ShipTemplate template, bool showUpgradeSlots)
    {
        slots.Init(template, showUpgradeSlots);
        (shipSide.Width, shipSide.Height) = (slots.Rect.Width + 2 * bow, slots.Rect.Height + 2 * rail);
        Rect.Height = shipSide.Height;
    }
}
